// Somebody who waits for a new hair colour.
#pragma once
#include "engine/Component.h"

class HairDyeCustomer : public Component {};
