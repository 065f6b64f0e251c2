// Which of the hospitals this scene is.
#pragma once
#include "engine/Component.h"

// The next start of the game opens the same one again.
class StateManager : public Component, public Single<StateManager> {
public:
    static constexpr int kOrder = -950;
    int StateID = 0;  // 0 medical, 1 beauty, 2 veterinary

    void OnCreated() override;
};
