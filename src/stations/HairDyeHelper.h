// Serves the hair-dye station without the player.
#pragma once
#include "mechanics/staff/NPCBase.h"
#include "stations/DyeRecipe.h"

class HairDyeCustomer;
class HairDyeStation;
class HairDyeStorage;
class Storage;

// Reads the order of whoever sits in the chair, fetches and mixes its colours shelf by shelf and brings the
// bottle. If the player is quicker, the bottle is put away.
class HairDyeHelper final : public NPCBase {
public:
    // ---- What the scene sets
    Ref<HairDyeStation> hairDyeStation;
    std::vector<Ref<HairDyeStorage>> hairDyeStorages;
    Ref<Storage> helperStorage;  // the hand

    // ---- What goes on
    DyeType currentDye = DyeType::Null;  // in the bottle
    std::vector<DyeType> dyeOrder;       // the shelves still to visit

    void GetOrder();
    HairDyeStorage* CorrectStorage(DyeType dye) const;
    const char* Kind() const override { return "HairDyeHelper"; }

    void Describe(Report& report) const override;

protected:
    const StaffSettings& Settings() const override;
    bool FindJob() override;
    Routine SetOut() override;
    Vector3 JobPlace() const override;
    bool IsJobOpen() const override;
    Routine Work() override;
    void EndJob() override;

private:
    Routine MoveToDyeStorage(Ref<HairDyeStorage> hairDyeStorage);
    void Carry();

    Ref<HairDyeCustomer> customer;  // the job
};
