// The doctor who treats patients in a chair alone: the hands reach for them while the treatment runs.
#pragma once
#include "engine/Component.h"

class PlayerIK;

class ClinicDoc final : public Component {
public:
    Ref<PlayerIK> _playerIK;

    // From the doctor's clips.
    void IKopen();
    void IKclose();

    void OnStarted() override;
};
