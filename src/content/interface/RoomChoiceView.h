// Three cards with photos of the looks that a room can get. The room itself stays in sight above them.
#pragma once
#include "engine/interface/Kit.h"
#include "engine/interface/ModelPicture.h"

class RoomChoiceBase;

SceneObject& MakeRoomChoiceCanvas();  // hidden; the panel belongs on it
void AddRoomCards(RoomChoiceBase& panel);
constexpr PhotoPose kRoomPhoto{.yaw = -14, .pitch = 48, .closeness = 1.6f, .backdrop = Color::Hex(0xCFE6FF)};
