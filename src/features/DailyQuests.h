// The five tasks of the day.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"
#include "mechanics/QuestsBase.h"

class DailyQuests : public QuestsBase, public Single<DailyQuests> {
public:
    enum class QuestType {
        HelperUpgrade = 0,
        TakePatient = 1,
        HealPatient = 2,
        CleanRoom = 5,
        CleanRoomObject = 6,
        UpgradeRoom = 7,
        UpgradeLoader = 11,
        SideMission = 12,
        BoobJob = 14,
        GiveBirth = 15,
    };
    Ref<SceneObject> panel;

    void OnCreated() override { BecomeInstance(); }
    // Nothing before the quests have begun.
    static void AddProgressToDailyQuest(QuestType type, int value) {}
    void CheckForTutorial() {}
};
