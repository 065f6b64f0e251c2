// On a rich visitor's offer: the prize for letting them in, read anew each time.
#pragma once
#include "engine/SceneObject.h"

class Label;

class VIPInfo final : public Component {
public:
    Ref<Label> prize;

    void SetInfo();
    void OnShown() override { SetInfo(); }
};
