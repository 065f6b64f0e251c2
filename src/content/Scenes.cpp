#include "content/Scenes.h"

#include "content/LoadingScene.h"
#include "content/hospital/BeautyHospital.h"
#include "content/hospital/MedicalHospital.h"
#include "content/hospital/TestFloor.h"
#include "content/map/MapScene.h"
#include "content/veterinary/VeterinaryHospital.h"
#include "engine/World.h"

void RegisterScenes() {
    World& world = World::Get();
    world.AddRecipe({0, "LoadingScene", BuildLoadingScene});
    world.AddRecipe({1, "ThematicHospitalScene", BuildMedicalHospital});
    world.AddRecipe({2, "MapScene", BuildMapScene});
    world.AddRecipe({3, "BeautyHospitalScene", BuildBeautyHospital});
    world.AddRecipe({4, "VeterinaryScene", BuildVeterinaryHospital});
    world.AddRecipe({5, "ThematicHospitalSceneControl", BuildMedicalHospitalWithWishes});
    world.AddRecipe({90, "TestFloor", BuildTestFloor});
}
