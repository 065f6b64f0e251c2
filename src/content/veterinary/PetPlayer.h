// The player of a hospital for pets, with the camera and the reminder of what is carried.
#pragma once

struct HudView;

void AddPetPlayer(const HudView& hud);
