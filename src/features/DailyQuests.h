// The five tasks of the day.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class DailyQuests : public Component, public Single<DailyQuests> {
public:
    enum class QuestType {
        HelperUpgrade,
        TakePatient,
        HealPatient,
        FillXRay,
        PatientXRayUse,
        CleanRoom,
        CleanRoomObject,
        UpgradeRoom,
        UnlockRoom,
        SpecialQuests,
        Booster,
        UpgradeLoader,
        SideMission,
        BuyNewRoom,
        BoobJob,
        GiveBirth,
        DropBattery,
        UnlockTattoo,
        DyeHair,
    };
    bool isDailyActive = false;
    Ref<SceneObject> panel;

    void OnCreated() override { BecomeInstance(); }
    // Nothing before the quests have begun.
    static void AddProgressToDailyQuest(QuestType type, int value) {}
    void CheckForTutorial() {}
    Routine DailyQuestOpenIE() { return {}; }
};
