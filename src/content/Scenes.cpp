#include "content/Scenes.h"

#include "content/hospital/MedicalHospital.h"
#include "engine/World.h"

void RegisterScenes() {
    World& world = World::Get();
    world.AddRecipe({0, "ThematicHospitalScene", BuildMedicalHospital});
    world.AddRecipe({5, "ThematicHospitalSceneControl", BuildMedicalHospital});
}
