#include "floor/SideMissionDropPoint.h"

#include "engine/Physics.h"
#include "floor/ItemStation.h"
#include "mechanics/HandStackBase.h"
#include "mechanics/HudBase.h"
#include "mechanics/Storage.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/Reward.h"
#include "services/SoundManager.h"

void SideMissionDropPoint::OnZoneEnter(Collider& other) {
    if (other.Layer() == Layer::Player) GetItemForMission();
}

void SideMissionDropPoint::GetItemForMission() {
    HandStackBase& hands = Hospital().Hand();
    SceneObject* wanted = hands.FindCarried(ItemStation::NameOf(ItemStation::ItemType(type)));
    if (!wanted) return;
    hands.handStorage->Remove(*wanted);
    hands.handStorage->carrysMissionItem = false;
    ThrowItemIn(*wanted);
    hands.CheckStorageForIK();
    using enum SideMissionManager::MissionType;
    SoundManager::Play(type == Electric ? SoundEffects::Defibration
                       : type == Food   ? SoundEffects::FoodPlateDrop
                       : type == Pill   ? SoundEffects::BloodTubeDrop
                                        : SoundEffects::Null);
}

void SideMissionDropPoint::ThrowItemIn(SceneObject& item) {
    item.SetParent(nullptr);
    JumpTo(item, Object().Position(), 0.5f, 1, 0.25).With(Ease::Linear).Then([place = Ref(this), &item] {
        Hospital().Hud().AddStar(float(Reward::For("side_mission").stars));
        Pool::GiveBack(&item);
        MervikVibration::VibrateLight();
        if (!place) return;  // the patient was taken away meanwhile: the next wish is somebody else's
        if (auto* missions = SideMissionManager::Instance()) missions->missionSuccess = true;
        place->Object().Destroy();
    });
}
