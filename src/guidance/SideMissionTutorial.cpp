// Shows a patient who has a wish, and where it is to be had.
#include "engine/Store.h"
#include "guidance/TutorialManager.h"
#include "mechanics/CameraDirector.h"
#include "mechanics/GuideSteps.h"
#include "services/SoundManager.h"

// Who fulfils wishes needs no help with the first emergency any more.
Routine TutorialManager::SideMissionTutorial(Ref<SceneObject> currentPatient,
                                             Ref<SceneObject> currentResource,
                                             Ref<SceneObject> waitforDeactive) {
    Store().SetInt("EmergencyTutorialX", 1);
    co_await StageIsFree();
    co_await PhysicsStep();
    Tour tour;
    tour.stops = {{.unlockObject = currentPatient, .doFollow = true, .scale = true},
                  {.unlockObject = currentResource, .unlockIndex = true, .scale = true}};
    tour.gap = kCloseGap;
    tour.waitforDeactive = waitforDeactive;
    Hospital().Camera().ShowNewUnlocks(std::move(tour));
    co_await Seconds(2.5);
    SoundManager::Play(SoundEffects::FoodCartPopUp);
}
