// The bubble over a piece of work, with its ring.
#pragma once
#include "engine/Component.h"
#include "engine/SceneObject.h"

// Pops up when there is work, and leaves with a puff when it is done.
class TaskFillPolish : public Component {
public:
    void Cache() {}
    void TaskAppear() { Object().Show(); }
    void TaskComplete() { Object().Hide(); }
    void ReturnToParent() {}
};
