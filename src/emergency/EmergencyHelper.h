// The emergency ward's nurse. She cleans its beds, and waits at her post while there is nothing to clean.
#pragma once
#include "engine/Component.h"

class EmergencyHelper final : public Component {
public:
    void CheckForNewJob();
};
