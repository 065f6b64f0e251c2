#include "vet/economy/TweenManagerVet.h"

#include "mechanics/money/FlightTable.h"
#include "services/MervikVibration.h"
#include "vet/economy/UIManagerVet.h"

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
    FlyIcons(FlightTable::kPetMoney, count, {gameCanvas, nullptr, destination, duration, 2 * delay});
}

void TweenManagerVet::MissionUIMoneyEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                                           SceneObject* gameCanvas, float duration, float delay) {
    FlyIcons(FlightTable::kPetWishMoney, count, {gameCanvas, spawnPos, destination, duration, delay});
}

void TweenManagerVet::MissionUIGemEffect(SceneObject* spawnPos, SceneObject* destination, float count,
                                         SceneObject* gameCanvas, float duration, float delay) {
    FlyIcons(FlightTable::kPetWishGem, count, {gameCanvas, spawnPos, destination, duration, delay});
}
