#include "content/veterinary/PetPlayer.h"

#include "content/hospital/FloorPlan.h"
#include "content/hospital/people/People.h"
#include "content/interface/HudView.h"
#include "content/interface/SupplyGuides.h"
#include "vet/economy/CameraManagerVet.h"
#include "vet/economy/PlayerMovementVet.h"
#include "vet/economy/PlayerStorageManageVet.h"

void AddPetPlayer(const HudView& hud) {
    SceneObject& player = AddPlayer(
        FloorPlan::kPlayerStart, hud.joystick,
        {.addMovement = [](SceneObject& player) -> PlayerBase& { return player.Add<PlayerMovementVet>(); },
         .addHands = [](SceneObject& holder) -> HandStackBase& {
             return holder.Add<PlayerStorageManageVet>();
         },
         .addCamera = [](SceneObject& rig) -> CameraDirector& { return rig.Add<CameraManagerVet>(); }});
    AddSupplyReminder(hud, player);
}
