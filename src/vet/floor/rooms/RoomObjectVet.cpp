#include "vet/floor/rooms/RoomObjectVet.h"

#include "engine/Animator.h"
#include "features/CharacterManager.h"
#include "vet/economy/DailyQuestsVet.h"

const WorkFeel& RoomObjectVet::Feel() const {
    static constexpr WorkFeel feel{.makesBusy = true};
    return feel;
}

float RoomObjectVet::CharacterSeconds() const { return CharacterManager::TreatmentSeconds(); }

void RoomObjectVet::ShowUsed() {
    ShowBubble();
    FadeInDirt();
    if (animator) animator->SetFlag("clean", false);
    if (playerIn) StartAsPlayer();
}

// Even magic leaves time to see it.
void RoomObjectVet::ObjectCleaned(bool isHelper, bool instant) {
    RoomObjectBase::ObjectCleaned(isHelper, false);
    if (!isHelper && !instant && !extra)
        DailyQuestsVet::AddProgressToDailyQuest(DailyQuestsVet::QuestType::CleanRoomObject, 1);
}
