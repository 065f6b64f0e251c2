// The beach of the beauty hospital: sun beds, a bar with sun oil and a line of towels before it. Batteries
// keep it going. Healed patients come here on their way home.
#pragma once
#include "mechanics/rooms/ServiceField.h"

class TanningAreaBed;

class TanningArea final : public ServiceField, public Single<TanningArea> {
public:
    TanningAreaBed* GetCleanBed() const;  // may still be dirty
    const ServiceGoods& Goods() const override;

    void OnStarted() override;
};
