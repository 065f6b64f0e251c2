#include "vet/economy/TweenManagerVet.h"

#include "mechanics/money/IconFlights.h"
#include "services/MervikVibration.h"
#include "vet/economy/UIManagerVet.h"

namespace {
using enum FlightStyle::Shape;
constexpr int kMostOfMission = 3;
constexpr FlightStyle kMoney{
    .icon = "MoneyUI", .shape = Burst, .mostIcons = 40, .spread = 220, .burstScale = 1.25f, .step = 0};
constexpr FlightStyle kMissionMoney{
    .icon = "MoneyUI", .shape = Straight, .mostIcons = kMostOfMission, .burstScale = 1.5f};
constexpr FlightStyle kMissionGem{
    .icon = "GemUI2", .shape = Straight, .mostIcons = kMostOfMission, .burstScale = 1.5f, .isMirrored = true};
}  // namespace

void TweenManagerVet::OnCreated() {
    BecomeInstance();
    NoteFlights::OnCreated();
}

// ---- Notes

void TweenManagerVet::MoneyCollectAnimation(SceneObject& money, SceneObject& target, int moneyValue,
                                            Callback callback) {
    MervikVibration::VibrateLight();
    Fly(money, target, moneyValue, {}, std::move(callback));
}

void TweenManagerVet::OnTop() { MervikVibration::VibrateLight(); }

// ---- Icons

void TweenManagerVet::UIMoneyEffect(SceneObject* destination, float count, SceneObject* gameCanvas,
                                    float duration, float delay) {
    FlyIcons(kMoney, count, {gameCanvas, nullptr, destination, duration, 2 * delay});
}

void TweenManagerVet::MissionUIMoneyEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                                           SceneObject* gameCanvas, float duration, float delay) {
    FlyIcons(kMissionMoney, count, {gameCanvas, spawnPos, destination, duration, delay});
}

void TweenManagerVet::MissionUIGemEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                                         SceneObject* gameCanvas, float duration, float delay) {
    FlyIcons(kMissionGem, count, {gameCanvas, spawnPos, destination, duration, delay});
}
