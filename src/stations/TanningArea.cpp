#include "stations/TanningArea.h"

#include "stations/TanningAreaBed.h"

TanningAreaBed* TanningArea::GetCleanBed() const { return static_cast<TanningAreaBed*>(FreeSpot()); }

void TanningArea::OnStarted() {
    BecomeInstance();
    ServiceField::OnStarted();
}

const ServiceGoods& TanningArea::Goods() const {
    static constexpr ServiceGoods goods{
        .brought = "Battery", .stocked = "SunOil", .isNeededElsewhere = true, .restSeconds = 0.25};
    return goods;
}
