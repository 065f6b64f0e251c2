// Three looks to choose from for a room's new level.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "mechanics/screen/OfferPanel.h"

class Button;
class ModelPicture;
class RoomBase;
class RoomUpgradeButton;

// The promise of one card of one level: stars now, and more money from every patient.
struct RoomLevelValues {
    static constexpr float kNotSet = -1;

    bool pregnantValue = false;  // half a star counts as one on the card
    int bonusStarInt = 0;
    float bonusStarFloat = kNotSet;  // goes before the whole number
    int roomPrice = 0;               // a tenth of what a patient pays

    float bonusStarReal() const { return bonusStarFloat == kNotSet ? float(bonusStarInt) : bonusStarFloat; }
    int bonusStarUI() const;
};

// Tapping a card shows its look in the room; choosing it makes it so. Each upgrade takes one card: the first
// two are free, the third costs a video or gems.
class RoomChoiceBase : public Component {
public:
    static constexpr int kCards = 3, kPremium = 2;
    struct RoomLevels {
        std::vector<RoomLevelValues> roomLevelValues;  // one for each card
    };

    using Levels = std::vector<RoomLevels>;  // by the room's level
    static Levels ReadCards(int hospital, int kind);

    // The player chooses how a room looks from now on. Where nobody can be asked, it gets the usual look.
    static void OfferLooks(RoomBase& room, int usual = 0);
    virtual void SetButtons(RoomBase& room) = 0;

    void DisplayVisual(int index);
    void SelectFree(int index);
    void buttonBGClose();  // no card is marked

    std::array<Ref<RoomUpgradeButton>, kCards> buttons;
    Ref<OfferPanel> offer;
    Ref<Label> levelTM;
    Ref<SceneObject> cardArea;
    Ref<RoomBase> currentRoom;
    int currentIndex = -1;  // the card that was chosen

    void OnShown() override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    virtual void ShowLook(int index);
    virtual void ApplyLook(int index);
    virtual void AfterChoice(int index, PaidWith how) {}  // who waits for the room hears of it
    void Open(RoomBase& room);
    void Fill(const RoomLevels& level);

private:
    void SelectVisual(int index, PaidWith how);
    Routine DealCards();

    int freeIndex = 0;
};

// One of the three.
class RoomUpgradeButton : public Component {
public:
    int index_ = 0;
    int starValueUI = 0;
    float starValueReal = 0;
    Ref<RoomChoiceBase> panel;

    void Set(const RoomLevelValues& values);
    void Display();       // tapped: shows its look
    void SelectButton();  // free, or for a video
    void SelectWithGem();
    int GetGemValue() const;
    void SetSelectedAsDefault() { Mark(true); }
    void Mark(bool isMarked);

    // ---- Its parts
    Ref<Label> starTM, moneyTM, HealingJourneyText;
    Ref<ModelPicture> roomImage;  // of the look
    Ref<SceneObject> frame;       // around the one that is shown in the room
    Ref<Button> choose;           // where it is free

    void Describe(Report& report) const override;
};
