#include "mechanics/staff/NPCBase.h"

#include "engine/drawing/Particles.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"

void NPCBase::PopParticle(bool smoke) {
    if (levelUpSmoke) levelUpSmoke->SetActive(smoke);
    if (levelUpParticle) levelUpParticle->Play();
    SoundManager::Play(SoundEffects::DoctorSpeedUp);
    MervikVibration::UpgradingStaff();
}
