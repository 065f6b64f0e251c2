// Counts the operations in the very first room.
#pragma once
#include "engine/Component.h"

class FirstRoom : public Component {};
