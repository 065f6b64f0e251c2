// The looks of the emergency ward's staff, and the stretchers on which its patients come.
#pragma once
#include <memory>

#include "engine/drawing/Model.h"
#include "people/Looks.h"

namespace Looks {
extern const Table kEmergencyHelpers;  // by level: each rise adds something to the outfit
extern const FigureLook kValet;        // waves ambulances in and out
}  // namespace Looks

namespace PeopleProps {
// By what happened: poison, a heart attack, fire. Its cause lies at the foot end.
Model EmergencyStretcher(int kind);
// The same, made once for all; -1: the stretcher of everybody else.
std::shared_ptr<const Model> StretcherFor(int emergency);
Model ValetLight();  // held upright
}  // namespace PeopleProps
