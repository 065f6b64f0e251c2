#include "ghosthunt/HunterBusterEvents.h"

#include "engine/Animator.h"
#include "engine/Tween.h"
#include "engine/drawing/Particles.h"

static const ClipOperation gunActive("GunActive", &HunterBusterEvents::GunActive),
    gunDisabled("GunDisabled", &HunterBusterEvents::GunDisabled),
    openGhost("OpenGhost", &HunterBusterEvents::OpenGhost),
    playParticle("PlayParticle", &HunterBusterEvents::PlayParticle);

void HunterBusterEvents::GunActive() { PopIn(*gun); }
void HunterBusterEvents::GunDisabled() { PopOut(*gun); }

void HunterBusterEvents::OpenGhost() {
    ghost->SetLocalPosition({4.99f, 7.01f, -8.9f});
    ghost->SetLocalEuler({1.938f, -395.744f, 12.128f});
    ghost->Show();
}

void HunterBusterEvents::PlayParticle() { particle->Play(); }

void HunterBusterEvents::OnHidden() { gun->Hide(), ghost->Hide(); }
