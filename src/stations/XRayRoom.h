// A room where patients are examined after their treatment.
#pragma once
#include "floor/Patient.h"
#include "mechanics/rooms/CabinRoom.h"
#include "stations/XRayCabin.h"

class XRayRoom final : public CabinRoom<XRayCabin, Patient> {
public:
    enum class RoomType : int32_t {
        XRAY,
        BloodTest,
        MRE,
        Syringe,
        Psychology,
        Maternity,
        Pandemic,
        Surgery,
        Intensive,
        Breast,
        HairImplant,
        BigBut,
        AntiAging,
        Massage,
        Lips,
        HairRemoval,
        Dental,
        Dermatology,
        Botox,
    };
    RoomType type = RoomType::XRAY;

    // ---- Babies wait here while their mothers are examined
    OwnRef<SceneObject> IncubatorCover;
    bool isIncubatorOpen = false;  // or on the way
    void OpenIncubatorCover();     // and shuts it again

    // ---- Whoever has grown young again may take a photo at the mirror, one at a time
    OwnRef<SceneObject> AntiAgingFrontOfMirrorTransform, AntiAgingPhotoVFX;
    bool AntiAgingFrontOfMirrorAvailable = true;
    // Over when the patient's `antiAgingSpecialTakingPhoto` is cleared. Nothing while the mirror is taken.
    Routine SendPatientFrontOfMirror(Ref<Patient> patient);

    const CabinSequence* Plan() const override;
    void OnHidden() override;
    void Describe(Report& report) const override;

protected:
    void Register() override;
};
