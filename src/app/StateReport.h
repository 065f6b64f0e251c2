// The game in one line: what `state` prints and conditions ask for.
#pragma once
#include "engine/Report.h"

// A path asks for its part only, which spares reading all the others.
Report StateReport(std::string_view path = {});
// An object: shown or not, where, and its components with their plain fields.
Report ObjectReport(const SceneObject& object);
// The profile's value under this key, as a text; "none" without such a key.
std::string StoredText(std::string_view key);
