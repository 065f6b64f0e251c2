// The daily tasks of the veterinary hospital.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

class DailyQuestsVet : public Component, public Single<DailyQuestsVet> {
public:
    // The first fourteen have the numbers that they have for people.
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
        ServeCustomer,
        PlayWithAnimal,
        OpenGameArea,
        BuyAssistant,
    };
    bool isDailyActive = false;
    Ref<SceneObject> panel;

    void OnCreated() override { BecomeInstance(); }
    // Nothing before the quests have begun.
    static void AddProgressToDailyQuest(QuestType type, int value) {}
};
