#pragma once
#include "engine/SceneObject.h"

// The panel that greets whoever comes back, hidden at first. It lives as long as `home`.
SceneObject& MakeDailyLogin(SceneObject& home);
