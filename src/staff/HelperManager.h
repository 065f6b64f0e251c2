// The board where staff find their next job.
#pragma once
#include <vector>

#include "engine/Component.h"

class RoomObject;

class HelperManager : public Component, public Single<HelperManager> {
public:
    static constexpr int kOrder = -250;
    std::vector<Ref<RoomObject>> jobs;  // dirty things, the oldest first

    void OnCreated() override { BecomeInstance(); }
    void NotifyHelpersForJob() {}
};
