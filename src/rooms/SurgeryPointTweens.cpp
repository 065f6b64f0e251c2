// What a treatment does to the patient's body.
#include "rooms/SurgeryPoint.h"

void SurgeryPoint::SetBreastTween(Patient& patient) { tweenEndBreast = true; }
void SurgeryPoint::SetBootyTween(Patient& patient) { tweenEndBigButt = true; }
void SurgeryPoint::SetPTRoomTween(Patient& patient, bool rightRoom) { tweenEndPTRoom = true; }
void SurgeryPoint::SetMassageTween(Patient& patient) { tweenEndBreast = true; }
void SurgeryPoint::SetMassageMaskTween(Patient& patient) { tweenEndMask = true; }
void SurgeryPoint::SetHairRemoval(Patient& patient) { tweenEndHairRemoval = true; }
void SurgeryPoint::BotoxSkinChanger(Patient& patient) { tweenEndBotox = true; }
void SurgeryPoint::AntiAgingMilkShower(Patient& patient) { tweenEndAntiAging = true; }
void SurgeryPoint::SetHairImplantTween(Patient& patient) {}
void SurgeryPoint::HairImplantProgress1(Patient& patient) {}
void SurgeryPoint::SetColorATween() { tweenEndColorA = true; }
void SurgeryPoint::DermaColorATween() { tweenEndColorA = true; }
void SurgeryPoint::DermaColorReset() {}
void SurgeryPoint::EndAnimation() {}
