// Every sound effect of the game, by number. Scenes keep the source of an effect at its number,
// and its recipe in assets/sound/ bears its name.
#pragma once
#include <cstdint>

// clang-format off
#define SOUND_EFFECTS(X) \
    X(BabyDelivery) X(BloodFillComplete) X(BloodRoom) X(BloodTubePick) X(BloodTubeDrop) X(CameraMove) \
    X(CartDrive) X(CartPopup) X(ClinicLvlUp) X(Defibration) X(DeliveryLvUp) X(DoctorPopUp) \
    X(DoctorSpeedUp) X(FoodCartPopUp) X(FoodPlatePick) X(FoodPlateDrop) X(LevelUpScreenPop) X(Loading) \
    X(LoadingDoctor) X(MoneyBagDissapear) X(MoneyBagPop) X(MoneySpending) X(NewAreaOpen) \
    X(NewBuyAvaiable) X(NursePopup) X(OstrichRide) X(OstrichPopup) X(PatienceCareAlarm) \
    X(ReceptionPayment) X(SurgeryComplete) X(PopupDissapear) X(RecepsionistPopup) X(Mopping) X(Computer) \
    X(Bed) X(Stand) X(SurgeryEquipment) X(PatientFinished) X(RoomBuying) X(RoomLevelUp) X(CoinPickup) \
    X(CoinPickupEnd) X(SpeedUpAnimation) X(SurgeryDemolished) X(SurgeryLevelUp) X(TipsCollectorPop) \
    X(DefibrilationPick) X(UIButton) X(DailyQuestPanel) X(VipPatientAlert) X(VipPatientPopup) \
    X(WheelChairDrive) X(WheelChairPopup) X(XRayChargeFull) X(XRayChargePickup) X(XRayChargeDrop) \
    X(XRayRoom) X(Trash) X(NewHospital) X(AmbulanceGate) X(EmergencyBG) X(CorrectTreatment) X(Countdown) \
    X(GhostPulling) X(GhostCleaning) X(GhostAppear) X(WrongTreatment) X(Dead) X(RecepsionLoading) \
    X(VIPPurchase) X(BoosterBuyOstric) X(BoosterBuyCar) X(BoosterBuyHower) X(BoosterBuyWheel) \
    X(BoosterPopupOstric) X(BoosterPopupCar) X(BoosterPopupHower) X(BoosterPopupWheel) X(HowerDrive) \
    X(RoomUpgradeLv2) X(RoomUpgradeLv3) X(LevelUpMiniPop) X(LotteryClick) X(Reward) X(GhostDeath)
// clang-format on

enum class SoundEffects : int32_t {
    Null = -1,  // no sound
#define SOUND_EFFECT(name) name,
    SOUND_EFFECTS(SOUND_EFFECT)
#undef SOUND_EFFECT
};

inline constexpr const char* kSoundEffectNames[] = {
#define SOUND_EFFECT(name) #name,
    SOUND_EFFECTS(SOUND_EFFECT)
#undef SOUND_EFFECT
};

static_assert(int(SoundEffects::LotteryClick) == 82 && int(SoundEffects::GhostDeath) == 84);
