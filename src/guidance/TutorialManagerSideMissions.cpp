// Shows a patient who has a wish, and where it is to be had.
#include "engine/Store.h"
#include "guidance/TutorialManager.h"
#include "services/SoundManager.h"

// A player who fulfils wishes needs no help with the first emergency any more.
Routine TutorialManager::SideMissionTutorial(Ref<SceneObject> currentPatient,
                                             Ref<SceneObject> currentResource,
                                             Ref<SceneObject> waitforDeactive) {
    Store().SetInt("EmergencyTutorialX", 1);
    co_await TutorialBase::SideMissionTutorial(currentPatient, currentResource, waitforDeactive);
    co_await Seconds(2.5);
    SoundManager::Play(SoundEffects::FoodCartPopUp);
}
