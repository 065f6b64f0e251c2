// Nurses, doctors and premium helpers of all hospitals. Each has a level, which makes them faster and dresses
// them better; premium helpers are as fast as can be, and bring music.
#pragma once
#include "mechanics/NPCBase.h"

class MusicBox;

class HelperBase : public NPCBase {
public:
    // ---- What the scene sets
    bool isPremium = false, isDoctor = false;
    Ref<Particles> musicalParticle;
    Ref<MusicBox> musicBox;

    bool preShow = true;        // false while the shop presents whom the player has just bought
    bool isFirstVisual = true;  // nothing to celebrate yet

    // `helperShow`: somebody else shows the player around after this.
    void UpgradeHelper(bool helperShow);
    virtual Routine SetHelperVisual(int helperLevel);  // -1: the stored level
    std::string EventSource() const;                   // "Helper3", "Doctor1"
    const char* Kind() const override;

    void OnShown() override;

protected:
    std::string LevelKey() const override;
    const std::vector<float>* SpeedLevels() const override;
    Routine StartUp() override;
    virtual void JoinBoard() = 0;
    virtual bool WantsVisit(int level, bool helperShow) const { return !helperShow; }

    void Rest() override;
    void PlayMusic(bool plays);

private:
    bool hasJoined = false;
};
