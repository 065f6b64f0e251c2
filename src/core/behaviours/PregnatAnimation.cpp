#include "core/behaviours/PregnatAnimation.h"

#include "engine/Animator.h"

static const ClipOperation kEat("Eat", &PregnatAnimation::Eat);

void PregnatAnimation::Eat() {
    if (eatParticle) eatParticle->Play();
}

void PregnatAnimation::OnCreated() {
    Object().Need<Animator>().clipEntered.Add(this, [this](const std::string& clip) {
        if (food) food->SetActive(clip == "Eat");
    });
}
