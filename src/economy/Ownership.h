// A purchase pad of the medical and the beauty hospital.
#pragma once
#include "mechanics/money/OwnershipBase.h"

class Ownership final : public OwnershipBase {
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
        CraftingArea,
        FarmHelper,
        PharmacyHelper,
        CraftingAreaUpgrade,
        HairDyeStation,
        TattooArea,
        TanningArea,
        TanningAreaBed,
        TanningAreaHelper,
        EmergencyBed,
        EmergencyHelper,
    };
    static std::span<const PadKind> Kinds();

    Type _Type = Type::Room;        // set by the scene
    bool OpenAnimDisabled = false;  // appears without growing

    const PadKind& Kind() const override;
    const PaySettings& Settings() const override;
    bool IsInEmergencyArea() const override {
        return _Type == Type::EmergencyBed || _Type == Type::EmergencyHelper;
    }

protected:
    bool IsPayable() const override;
    void Announce() override;
    void OpenWhatFollows() override;
    void Restored() override;
    void Visited() override;

private:
    void OpenRoomFeatures();
    void OpenMedicalFeatures();
    void OpenZoneFeatures();
};
