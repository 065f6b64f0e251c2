// Beds under warm lamps, with a line before them.
#pragma once
#include "engine/Component.h"

class TanningAreaBed;

class TanningArea : public Component, public Single<TanningArea> {
public:
    void OnCreated() override { BecomeInstance(); }
    TanningAreaBed* GetCleanBed() const { return nullptr; }
};
