#include "floor/ReceptionPaperAnimation.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "engine/drawing/ModelView.h"
#include "floor/PatientSpawnerV2.h"

namespace {
const ClipOperation operations[] = {
    {"OpenSkin", &ReceptionPaperAnimation::OpenSkin},
    {"CloseSkin", &ReceptionPaperAnimation::CloseSkin},
    {"BusyOn", &ReceptionPaperAnimation::BusyOn},
    {"BusyOff", &ReceptionPaperAnimation::BusyOff},
    {"MoveOldPaper", &ReceptionPaperAnimation::MoveOldPaper},
    {"EndPaper", &ReceptionPaperAnimation::EndPaper},
};
}  // namespace

void ReceptionPaperAnimation::OpenSkin() {
    for (const auto& skin : {skin1, skin2})
        if (skin) skin->SetOn(true);
}
void ReceptionPaperAnimation::CloseSkin() {
    for (const auto& skin : {skin1, skin2})
        if (skin) skin->SetOn(false);
}

void ReceptionPaperAnimation::MoveOldPaper() {
    if (!spawner || !spawner->oldPaper || !FakePaperTransform) return;
    FakePaperTransform->SetLocalPosition({});
    spawner->oldPaper->SetParent(FakePaperTransform.Get());
    constexpr Vector3 kUnderTheNewOne{0, -0.1f, 0};
    MoveTo(*FakePaperTransform, FakePaperTransform->Position() + kUnderTheNewOne, 0.1).With(Ease::Linear);
}

void ReceptionPaperAnimation::EndPaper() {
    if (!spawner || !skin2) return;
    SceneObject* sheet = skin2->Object().Parent();
    if (!spawner->oldPaper) {
        spawner->oldPaper = sheet->Clone(sheet->Parent());
        auto* animator = spawner->oldPaper->Get<Animator>();
        if (animator) animator->SetController("");  // it only lies there
    }
    // The one before has slipped under the pile: it serves again.
    SceneObject& copy = *spawner->oldPaper;
    copy.SetParent(sheet->Parent());
    copy.SetLocalPosition(sheet->LocalPosition());
    copy.SetLocalRotation(sheet->LocalRotation());
    copy.SetLocalScale(sheet->LocalScale());
}
