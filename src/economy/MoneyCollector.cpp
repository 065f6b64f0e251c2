#include "economy/MoneyCollector.h"

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Physics.h"
#include "engine/drawing/Particles.h"
#include "features/AbilitiesManager.h"
#include "features/CharacterManager.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/NoteFlights.h"
#include "mechanics/progress/ProgressBase.h"
#include "services/SoundManager.h"

void MoneyCollector::OnCreated() {
    if (!Instance()) BecomeInstance();
}

void MoneyCollector::OnStarted() {
    CallLater(1, [this] { SetRadius(); });
    Hospital().Progress().OnLevelUp.Add(*this, [this](int) { SetRadius(); });
}

void MoneyCollector::SetRadius() {
    if (collider && CharacterManager::Instance())
        collider->radius = CharacterManager::Instance()->currentCharacterRadius * GetAbilityRadius();
}

float MoneyCollector::GetAbilityRadius() {
    return 1 + AbilitiesManager::GetAbilityValue(Ability::AbilityType::CashRadius) / 100;
}

void MoneyCollector::PlayMoneyVfx() {
    double now = Clock::Get().GameSeconds();
    if (now - lastPickTime < maxPickTimeInterval) return;
    lastPickTime = now;
    if (moneyCollectPs) moneyCollectPs->Play();
}

void MoneyCollector::OnZoneEnter(Collider& other) {
    NoteFlights* flights = Hospital().Notes();
    if (other.Layer() != Layer::Money || !flights) return;
    SceneObject& money = other.Object();
    int value = NoteValue(money);
    Vector3 place = money.Position();
    if (value != 0) SoundManager::Play(SoundEffects::CoinPickup);
    flights->MoneyCollectAnimation(money, Object(), value, [this] { PlayMoneyVfx(); });
    if (value == 0) return;
    if (!moneyPickUpParticles) {
        Log::Error(
            "MoneyPickUpParticles in {} is null. Please fix (see ios money variant) or ping internal team",
            money.Name());
        return;
    }
    moneyPickUpParticles->Object().SetPosition(place);
    moneyPickUpParticles->Play();
}
