#include "extensions/DebugTools/DeveloperCheats.h"

#include "core/CurrencyManager.h"
#include "emergency/EmergencyActivator.h"
#include "emergency/EmergencyArea.h"
#include "engine/WallClock.h"
#include "engine/World.h"
#include "features/HealingJourneyTimer.h"
#include "floor/PlayerMovement.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/ProgressBase.h"
#include "mechanics/progress/RunningHospital.h"

namespace Quillon::Extensions::DebugTools {

namespace {
void LevelUp(Component&) {
    if (!Hospital().IsOpen()) return;
    ProgressBase& progress = Hospital().Progress();
    progress.AddStar(progress.targetStar - progress.currentStar);
}

constexpr double kDay = 24;  // hours

// To its last hour, and over the rest after it.
void NextSeason(Component&) {
    constexpr double kHour = 60 * 60;
    auto* season = HealingJourneyTimer::Instance();
    if (!season) return;
    SkipTime(season->SecondsLeft() / kHour + 0.1);
    SkipTime(kDay + 0.1);
}

void StartWave(Component&) {
    auto* ward = EmergencyArea::Instance();
    if (!ward) return;
    if (!ward->IsOpen()) return ward->OpenEmergency();
    Hospital().Player().PutAt(ward->_emergencyActivator->Object().Position());
    ward->StartWaveDebug();
}

void ChangeSpeed(Component&) {
    constexpr float kHurry = 50;  // percent
    auto* player = PlayerMovement::Instance();
    if (player) player->ChangeBonusSpeed(player->bonusSpeed > 1 ? 0 : kHurry);
}

// Somebody whom a screen or a lesson holds.
void FreePlayer(Component&) {
    if (auto* wallet = CurrencyManager::Instance()) wallet->LevelEndGem();
}
}  // namespace

void Give(Currency currency, int amount) {
    if (Hospital().IsOpen()) Hospital().Wallet().Change(currency, amount);
}

void SkipTime(double hours) {
    World::Get().Pause(true);
    WallClock::Set(WallClock::UnixSeconds() + int64_t(hours * 60 * 60));
    World::Get().Pause(false);
}

std::span<const DeveloperCheat> DeveloperCheats() {
    static constexpr DeveloperCheat cheats[] = {
        {"+10000", "coin", [](Component&) { Give(Currency::Money, 10000); }},
        {"+100", "gem", [](Component&) { Give(Currency::Gems, 100); }},
        {"+100", "token", [](Component&) { Give(Currency::Tokens, 100); }},
        {"+100", "heart", [](Component&) { Give(Currency::Hearts, 100); }},
        {"+10", "ticket", [](Component&) { Give(Currency::Tickets, 10); }},
        {"+10", "flask", [](Component&) { Give(Currency::Ammunition, 10); }},
        {"Level", "star", LevelUp, true},
        {"Wave", "siren", StartWave, true},
        {"+1 hour", "clock", [](Component&) { SkipTime(1); }, true},
        {"+1 day", "sun", [](Component&) { SkipTime(kDay); }, true},
        {"Season", "trophy", NextSeason, true},
        {"Speed", "lightning", ChangeSpeed},
        {"Free", "lock", FreePlayer, true},
    };
    return cheats;
}

}  // namespace Quillon::Extensions::DebugTools
