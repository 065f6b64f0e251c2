// Those who carry supplies from the stores to where they are used up. Their level says how much they carry
// and how fast they walk.
#pragma once
#include "mechanics/NPCBase.h"

class Storage;

class LoaderBase : public NPCBase {
public:
    // ---- What the scene sets
    Ref<Storage> loaderStorage;  // the stack in the hands
    float extraDelay = 0;        // seconds before the first job
    Ref<Particles> upgradeParticle;

    std::string ownershipName, prefName;  // under which its level is stored

    void UpgradeHelper();
    void SetLoaderCapacity();
    const char* Kind() const override { return "Loader"; }

    void OnCreated() override;

protected:
    std::string LevelKey() const override { return prefName; }
    const std::vector<float>* SpeedLevels() const override;
    Routine StartUp() override;
    void Carry();  // hands up while there is something in them

private:
    void PopUpgradeParticle();
};
