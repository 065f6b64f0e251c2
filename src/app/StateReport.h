// The game in one line: what `state` prints and conditions ask for.
#pragma once
#include "engine/Report.h"

Report StateReport();
// An object: shown or not, where, and its components with their plain fields.
Report ObjectReport(const SceneObject& object);
