// The choice of cards at a room's upgrade in the medical and the beauty hospital.
#pragma once
#include "mechanics/rooms/RoomChoiceBase.h"

class RoomUpgradePanel final : public RoomChoiceBase {
public:
    void SetButtons(RoomBase& room) override;

    Ref<SceneObject> RoomTypeBgParent;
    Ref<Label> RoomTypeText;

    // ---- What the cards say, by the room's level
    std::vector<RoomLevels> roomLevels, surgeryLevels, pregnatLevels;
    std::vector<RoomLevels> breastLevels, hairImplantLevels, buttLevels, antiAgingLevels, genderTransLevels,
        tanningLevels, hairRemoveLevels, massageRoomLevels, LipsLevels, DentalLevels, DermatologyLevels,
        BotoxLevels;
    std::vector<RoomLevels> primaryCareLevels, pysicalTherapyLevels, maternityLevels, psychiatryLevels,
        pandemicLevels, thematicSurgeryLevels, intensiveCareLevels;

    // It keeps the tables of the hospital's cards. It is always there, and hidden.
    static RoomUpgradePanel* Pattern() { return pattern.Get(); }
    static void MakePattern(int hospital);
    static RoomUpgradePanel& Make();

    void OnShown() override;
    void OnHidden() override;

protected:
    void AfterChoice(int index, PaidWith how) override;

private:
    void ShowPhoto(int card, int roomKind, int level) const;

    static inline Ref<RoomUpgradePanel> pattern;
};
