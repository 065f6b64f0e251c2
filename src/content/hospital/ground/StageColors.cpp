#include "content/hospital/ground/StageColors.h"

#include "content/furniture/BeautyAreaParts.h"
#include "content/furniture/Building.h"
#include "content/furniture/Fittings.h"
#include "content/furniture/PetHall.h"
#include "engine/World.h"
#include "engine/drawing/ModelView.h"
#include "mechanics/progress/ProgressBase.h"

namespace {

constexpr Color kBeautyAccents[] = {kBeautyScheme.accent, kLilac, kMint, kPeach,  kBlue, kRose,
                                    Color::Hex(0xA8DE93), kCoral, kTeal, kViolet, kGold};
constexpr Color kPetAccents[] = {
    kPetHallScheme.accent, kMint, kPeach, kBlue, kYellow, kLeafLight, kCoral, kLilac, kTeal, kPink, kGold};

SharedMaterial Paint(Color color) { return std::make_shared<Material>(color); }

void ListWhatIsPainted(StagePaint& paint, const SceneObject& part) {
    for (ModelView* view : part.AllBelow<ModelView>(true)) {
        if (view->HasMaterial(kFloorPaint)) paint.floorMesh.push_back(*view);
        if (view->HasMaterial(kRugEdge)) paint.rugMeshes.push_back(*view);
        if (view->HasMaterial(kDoorPaint)) view->SetSharedMaterial(kDoorPaint, paint.doorMaterial);
        if (view->HasMaterial(kWallPaint)) view->SetSharedMaterial(kWallPaint, paint.wallBodyMaterials[0]);
        if (view->HasMaterial(kWallTrim)) view->SetSharedMaterial(kWallTrim, paint.wallLowerMaterials[0]);
    }
}

void PlanColors(StageLook& look, float tint, Color accent, size_t floors) {
    // Every other floor is a little stronger, so that a corridor sets itself off from the hall.
    SharedMaterial pale = Paint(Mix(kMarble, accent, tint)),
                   strong = Paint(Mix(kMarble, accent, tint + 0.14f));
    for (size_t i = 0; i < floors; i++) look.floorMaterials.push_back(i % 2 ? strong : pale);
    look.rugMaterials = {Paint(accent), Paint(Mix(accent, kWhite, 0.6f))};
    look.doorColor = accent;
    look.wallBodyColors = {Mix(kWall, accent, 0.08f)};
    look.wallLowerColors = {accent};
}

}  // namespace

const StageTheme kBeautyTheme{0.26f, kBeautyAccents}, kPetTheme{0.21f, kPetAccents};

void AddStageColors(std::initializer_list<SceneObject*> parts, const StageTheme& theme) {
    ProgressBase& progress = *World::Get().FindFirst<ProgressBase>(true);
    StagePaint& paint = progress.paint;
    paint.floorPart = kFloorPaint, paint.rugParts[0] = kRugEdge, paint.rugParts[1] = kRugMiddle;
    paint.doorMaterial = Paint(theme.accents[0]);
    paint.wallBodyMaterials = {Paint(kWall)}, paint.wallLowerMaterials = {Paint(theme.accents[0])};
    for (SceneObject* part : parts) ListWhatIsPainted(paint, *part);
    // The colours of a level stand with the next one.
    progress.levelUnlocks.resize(std::max(progress.levelUnlocks.size(), theme.accents.size() + 1));
    for (size_t level = 0; level < theme.accents.size(); level++)
        PlanColors(progress.levelUnlocks[level + 1].look, theme.tint, theme.accents[level],
                   paint.floorMesh.size());
}
