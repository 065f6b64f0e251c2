#include "mechanics/guests/SideMissionDropPointBase.h"

#include "engine/Physics.h"
#include "engine/Tween.h"
#include "mechanics/guests/SideMissionBase.h"
#include "mechanics/money/Storage.h"
#include "mechanics/player/HandStackBase.h"
#include "mechanics/screen/HudBase.h"
#include "services/MervikVibration.h"
#include "services/Pool.h"
#include "services/Reward.h"
#include "services/SoundManager.h"

void SideMissionDropPointBase::OnZoneEnter(Collider& other) {
    auto* missions = SideMissionBase::Instance();
    if (other.Layer() != Layer::Player || !missions) return;
    HandStackBase& hands = Hospital().Hand();
    const WishKind& wish = missions->Wish(type);
    SceneObject* wanted = hands.FindCarried(wish.item);
    if (!wanted) return;
    hands.handStorage->Remove(*wanted);
    hands.handStorage->carrysMissionItem = false;
    ThrowItemIn(*wanted);
    hands.CheckStorageForIK();
    SoundManager::Play(wish.given);
}

void SideMissionDropPointBase::ThrowItemIn(SceneObject& item) {
    item.SetParent(nullptr);
    JumpTo(item, Object().Position(), 0.5f, 1, 0.25).With(Ease::Linear).Then([place = Ref(this), &item] {
        Hospital().Hud().AddStar(float(Reward::For("side_mission").stars));
        Pool::GiveBack(&item);
        MervikVibration::VibrateLight();
        if (!place) return;  // the patient was taken away meanwhile: the next wish is somebody else's
        if (auto* missions = SideMissionBase::Instance()) missions->missionSuccess = true;
        place->Object().Destroy();
    });
}
