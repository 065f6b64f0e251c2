#include "content/hospital/StageColors.h"

#include "content/furniture/BeautyAreaParts.h"
#include "content/furniture/Building.h"
#include "content/furniture/Fittings.h"
#include "core/ProgressManager.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"

namespace {

// One for each level, and the last for the complete hospital.
constexpr Color kAccents[] = {kBeautyScheme.accent, kLilac, kMint, kPeach,  kBlue, kRose,
                              Color::Hex(0xA8DE93), kCoral, kTeal, kViolet, kGold};

SharedMaterial Paint(Color color) { return std::make_shared<Material>(color); }

void ListWhatIsPainted(ProgressManager& progress, const SceneObject& part) {
    for (ModelView* view : part.AllBelow<ModelView>(true)) {
        if (view->HasMaterial(kFloorPaint)) progress.floorMesh.push_back(*view);
        if (view->HasMaterial(kRugEdge)) progress.rugMeshes.push_back(*view);
        if (view->HasMaterial(kDoorPaint)) view->SetSharedMaterial(kDoorPaint, progress.doorMaterial);
        if (view->HasMaterial(kWallPaint)) view->SetSharedMaterial(kWallPaint, progress.wallBodyMaterials[0]);
        if (view->HasMaterial(kWallTrim)) view->SetSharedMaterial(kWallTrim, progress.wallLowerMaterials[0]);
    }
}

void PlanColors(LevelUnlocks& look, Color accent, size_t floors) {
    // Every other floor is a little stronger, so that a corridor sets itself off from the hall.
    SharedMaterial pale = Paint(Mix(kMarble, accent, 0.18f)), strong = Paint(Mix(kMarble, accent, 0.32f));
    for (size_t i = 0; i < floors; i++) look.floorMaterials.push_back(i % 2 ? strong : pale);
    look.rugMaterials = {Paint(accent), Paint(Mix(accent, kWhite, 0.6f))};
    look.doorColor = accent;
    look.wallBodyColors = {Mix(kWall, accent, 0.08f)};
    look.wallLowerColors = {accent};
}

}  // namespace

void AddStageColors(std::initializer_list<SceneObject*> parts) {
    ProgressManager& progress = *World::Get().FindFirst<ProgressManager>(true);
    progress.isBeauty = true;
    progress.floorPart = kFloorPaint, progress.rugParts[0] = kRugEdge, progress.rugParts[1] = kRugMiddle;
    progress.doorMaterial = Paint(kBeautyScheme.accent);
    progress.wallBodyMaterials = {Paint(kWall)}, progress.wallLowerMaterials = {Paint(kBeautyScheme.accent)};
    for (SceneObject* part : parts) ListWhatIsPainted(progress, *part);
    // The colours of a level stand with the next one.
    progress.levelUnlocks.resize(std::max(progress.levelUnlocks.size(), std::size(kAccents) + 1));
    for (size_t level = 0; level < std::size(kAccents); level++)
        PlanColors(progress.levelUnlocks[level + 1], kAccents[level], progress.floorMesh.size());
}
