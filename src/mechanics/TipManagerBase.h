// The collector who picks up tips for a while.
#pragma once
#include "engine/Component.h"

class TipManagerBase : public Component {};
