// Marks what covers the scene until the player has dealt with it: scripts ask which panels are open.
#pragma once
#include "engine/Component.h"

class PanelMark final : public Component {};
