// A present that opens where new furniture will stand.
#pragma once
#include "engine/Component.h"

class ObjectBox : public Component {};
