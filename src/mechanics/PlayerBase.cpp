/*
 * Walks the player by the joystick. In each frame OnFrame decides whether the stick counts, lets
 * Turn face the figure relative to the camera and hands a velocity along that direction to the
 * Mover. The speed is the product of the value from ReadWalkingSpeed, SpeedFactor and the ability
 * bonus. Of the two flags, only moveBlocked stops the walking here; playerBusy doesn't.
 */
#include "mechanics/PlayerBase.h"

#include <algorithm>

#include "core/database/DatabaseController.h"
#include "engine/Clock.h"
#include "engine/Mover.h"
#include "engine/Report.h"
#include "engine/drawing/CameraBrain.h"
#include "engine/interface/Joystick.h"
#include "extensions/InterstitialsAndBanners/InterstitialsAndBannerController.h"
#include "features/AbilitiesManager.h"
#include "mechanics/ProgressBase.h"
#include "mechanics/RunningHospital.h"

using Quillon::Extensions::Database::DatabaseController;

void PlayerBase::OnCreated() { Hospital().Enter(*this); }

void PlayerBase::MoveBlock(bool active) {
    moveBlocked = active;
    if (!joystick) return;
    // Reset before the stick is hidden, so that no old deflection is left when it comes back.
    if (active) joystick->Reset();
    joystick->Object().SetActive(!active);
}

void PlayerBase::PlayerBusy(bool active) {
    playerBusy = active;
    // Only the end of being busy lifts the blockage; a call with true sets nothing but the flag.
    if (!active)
        InterstitialsAndBannerController::RemoveBlockage(EInterstitialShowStatus::BlockedBySpending,
                                                         EInterstitialLocation::NoInterstitialCall);
}

float PlayerBase::GetBonusAbilitySpeed() const {
    float percent = AbilitiesManager::GetAbilityValue(Ability::AbilityType::MovementSpeed);
    // A value of 25 gives a factor of 1.25, while 0 gives 1.01 and not 1.
    return percent == 0 ? 1.01f : 1 + percent / 100;
}

void PlayerBase::ReadWalkingSpeed() {
    constexpr float kUsual = 3.8f;
    // Levels beyond the last walking level use its entry, and negative ones use entry 0.
    int level = std::clamp(Hospital().Progress().currentLevel, 0, LastWalkLevel());
    speed = DatabaseController::GetFloat("Characters", "player", "walk_speed_" + std::to_string(level));
    if (speed <= 0) speed = kUsual;
}

void PlayerBase::PutAt(Vector3 place) { Object().SetPosition(place); }

void PlayerBase::OnFrame() {
    constexpr float kRest = 0.01f;  // a thumb is never quite still
    bool moves = joystick && joystick->HandleDistance() > kRest && !moveBlocked;
    Vector3 velocity(0);
    if (moves) {
        // Has to come before the velocity, which reads the forward direction that Turn has just
        // set.
        Turn({joystick->Horizontal(), joystick->Vertical()});
        velocity = characterVisualTransform->Forward() * (speed * SpeedFactor() * GetBonusAbilitySpeed());
    }
    isMoving = moves;
    ShowMoving(moves);
    // Also called with a zero velocity, so the mover learns that the player has stopped.
    if (auto* mover = Object().Get<Mover>()) mover->Move(velocity);
    if (Object().Position().y < 0 && playerPositionReset) PutAt(playerPositionReset->Position());
}

void PlayerBase::Turn(Vector2 direction) {
    float length = glm::length(direction);
    // A direction of almost no length becomes zero instead of being divided by it; the figure then
    // faces where the camera does.
    direction = length > 0.00001f ? direction / length : Vector2(0);
    Vector3 heading = kForward;
    if (auto* camera = CameraBrain::Instance()) heading = camera->Heading();
    // Both angles are measured from the z axis: the stick to the right gives 90 degrees, and a
    // camera that looks along x adds another 90, which makes 180.
    float yaw = glm::degrees(std::atan2(direction.x, direction.y) + std::atan2(heading.x, heading.z));
    // Adding 720 keeps the remainder from going negative. From 350 to 10 degrees it gives 380, so
    // 20; from 10 to 350 it gives 340, which the next line turns into -20. The old angle must be
    // read before SetEuler replaces it.
    float turn = std::fmod(yaw - characterVisualTransform->Euler().y + 720, 360.0f);
    angleDifference = turn > 180 ? turn - 360 : turn;
    characterVisualTransform->SetEuler({0, yaw, 0});
}

void PlayerBase::Describe(Report& report) const {
    report("speed", speed)("isMoving", isMoving)("moveBlocked", moveBlocked)("playerBusy", playerBusy);
}
