// A purchase pad of the veterinary hospital.
#pragma once
#include "mechanics/money/OwnershipBase.h"

class OwnershipVet final : public OwnershipBase {
public:
    enum class Type {
        Room,
        Helper,
        Receptionist,
        XRAY,
        StarField,  // a department
        Ambulance,
        Loader,
        Vallet,
        Doctor,
        FoodArea,
        WashingArea,
        WashingAreaHelper,
        GameArea,
        GameAreaToy,
        GameAreaHelper,
        Waiter,
    };
    static std::span<const PadKind> Kinds();

    Type _Type = Type::Room;  // set by the scene

    const PadKind& Kind() const override;
    const PaySettings& Settings() const override;

protected:
    void Announce() override;
    void OpenWhatFollows() override;
    std::string OfferArea() const override { return "null"; }

private:
    void OpenZoneFeatures();
};
