// The weekly ghost hunt, in any hospital.
#pragma once
class HospitalBuilder;

// Ghosts, the player's gun, crates of charges, markers on the pads and the event's calendar. All of it is out
// of sight until the event runs. Comes last: it joins what stands there.
void AddGhostHunt(HospitalBuilder& builder);
