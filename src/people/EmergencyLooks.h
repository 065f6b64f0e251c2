// The looks of the emergency ward's staff, and the stretchers on which its patients come.
#pragma once
#include "engine/drawing/Model.h"
#include "people/Looks.h"

namespace Looks {
extern const Table kEmergencyHelpers;  // by level: each rise adds something to the outfit
extern const FigureLook kValet;        // waves ambulances in and out
}  // namespace Looks

namespace PeopleProps {
// By what happened: poison, a heart attack, fire. Its cause lies at the foot end.
Model EmergencyStretcher(int kind);
Model ValetLight();  // held upright
}  // namespace PeopleProps
