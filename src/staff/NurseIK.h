// Lays a nurse's hands on the stretcher that she pushes.
#pragma once
#include "engine/Component.h"

class NurseIK : public Component {
public:
    void IKEnabled() {}
    void IKDisabled() {}
};
