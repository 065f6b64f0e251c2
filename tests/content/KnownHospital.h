#pragma once
#include "content/Scenes.h"
#include "core/FakeLoading.h"
#include "engine/World.h"
#include "guidance/Lessons.h"
#include "services/database/DatabaseController.h"

// The whole hospital, for a player who knows the lessons and has seen the loading picture.
inline void OpenKnownHospital(std::string_view scene) {
    Quillon::Extensions::Database::DatabaseController::Open();
    RegisterScenes();
    KnowLessons();
    FakeLoading::isSkipped = true;
    World::Get().OpenNow(*World::Get().FindRecipe(scene));
}
