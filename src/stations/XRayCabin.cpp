#include "stations/XRayCabin.h"

#include <algorithm>

#include "features/DailyQuests.h"
#include "floor/Patient.h"
#include "floor/PlayerStorageManage.h"
#include "mechanics/rooms/CabinSequence.h"
#include "rooms/RoomManager.h"
#include "services/SoundManager.h"
#include "stations/XRayRoom.h"

void XRayCabin::OnStarted() {
    parentRoom = Object().GetInParents<XRayRoom>();
    CabinBase::OnStarted();
}

CabinRoomBase& XRayCabin::Room() const { return *parentRoom; }

// ---- Charges

void XRayCabin::XRayAvailable() {
    CabinBase::XRayAvailable();
    constexpr int kNearlyFull = 6;
    if (batteryLife > kNearlyFull && Plan().humsWhenFull) SoundManager::Play(SoundEffects::XRayChargeFull);
}

void XRayCabin::CheckXrayBatteryLifes() {
    CabinBase::CheckXrayBatteryLifes();
    constexpr int kTowels = 3;
    if (batteryLife > 0 && tovelLife == 0) tovelLife = kTowels;
    ShowTowels();
    if (auto* hands = PlayerStorageManage::Instance()) hands->CheckPlayerHasIndicatorItem(itemName, *this);
}

void XRayCabin::ShowTowels() {
    for (size_t i = 0; i < towels.size(); i++) towels[i]->SetActive(int(i) < tovelLife);
}

void XRayCabin::CountDrop() { DailyQuests::AddProgressToDailyQuest(DailyQuests::QuestType::DropBattery, 1); }

// ---- A patient's visit

void XRayCabin::Welcome(PatientBase&) {
    if (Plan().usesTowel && tovelLife > 0) tovelLife--;
    ShowTowels();
}

void XRayCabin::Dress(PatientBase& patient) {
    if (auto* person = patient.As<Patient>()) person->SickClothActive(false);
}

// Those of the far departments first go back to their corridor.
SceneObject* XRayCabin::CheckPointFor(const PatientBase& patient) const {
    if (Plan().wayHome == WayHome::Straight) return nullptr;
    if (Plan().wayHome == WayHome::AsTheyCame) return static_cast<const Patient&>(patient).checkPoint.Get();
    auto* rooms = RoomManager::Instance();
    return rooms ? rooms->CheckPointTo(stageID) : nullptr;
}
