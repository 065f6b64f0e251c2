#include "mechanics/guests/ReceptionLine.h"

#include <algorithm>

#include "engine/Report.h"
#include "mechanics/guests/DeskBase.h"
#include "mechanics/guests/WalkingCustomer.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/MoneyStorage.h"
#include "mechanics/money/NoteFlights.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/AbilityValues.h"
#include "mechanics/player/PlayerBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "mechanics/rooms/TaskFillPolish.h"
#include "services/ExtensionMethods.h"
#include "services/MervikVibration.h"
#include "services/SoundManager.h"
#include "services/database/DatabaseController.h"

using Quillon::Extensions::Database::DatabaseController;

void ReceptionLine::OnCreated() {
    if (fillImage) ExtensionMethods::SetFillAmountInverse(*fillImage, 0);
}

void ReceptionLine::OnStarted() {
    if (PaysPassiveIncome())
        OnIncomeFromElsewhere.Add(*this, [this](int amount) { SpawnIncomeMoney(amount); });
    Run(Open());
}

Routine ReceptionLine::Open() {
    co_await Seconds(Settings().startWait);
    co_await SpawnPatient();
}

float ReceptionLine::GetAbilitiesIncomeSkill() {
    return 1 + Ability::ValueOf(Ability::AbilityType::Income) / 100;
}

float ReceptionLine::TakingSeconds() {
    constexpr float kLeast = 0.1f;  // the line moves up with the desk: without any time it would stand still
    return std::max(DatabaseController::DurationOf("reception"), kLeast);
}

DeskBase* ReceptionLine::Desk() { return DeskBase::Instance(); }
int ReceptionLine::Workers() const { return Desk() ? Desk()->Workers() : 1; }

Vector3 ReceptionLine::PaymentPlace() const { return lineParent->Child(0)->Position() + Vector3(0, 1, 1); }

void ReceptionLine::Leave(const WalkingCustomer& patient) {
    for (auto* list : {&patientList, &adjustList})
        std::erase_if(*list, [&](const auto& one) { return one == &patient; });
}

void ReceptionLine::Hurry(WalkingCustomer& patient) {
    patient.ChangeAgentSpeed(4, false);
    patient.Run(patient.MultiplyAgentAccelarationCR(10, 0));
    patient.Run(patient.MultiplyAgentAccelarationCR(0.1f, 4));
}

// With more receptionists the line has less of a hurry: they take turns.
Routine ReceptionLine::AdjustLine(float fillTime) {
    constexpr float kMostHurry = 10, kForEachHelper = 0.22f;
    if (adjustList.empty()) co_return;
    lineAdjusting = true;
    float hurry = std::min(TakingSeconds() / fillTime, kMostHurry) *
                  (patientTypeMultiplier - kForEachHelper * float(Workers() - 1));
    int slot = 0;
    for (size_t i = 0; i < adjustList.size(); i++) {
        WalkingCustomer* patient = adjustList[i].Get();
        if (!patient) continue;
        if (slot < Slots()) MoveUp(*patient, slot, hurry, i == 0);
        slot += 1 + ExtraSlots(*patient);
    }
    Ref<WalkingCustomer> first = adjustList.front();
    co_await Until([first] { return !first || first->destinationReached; });
    if (Settings().changesAcceleration)
        for (const auto& patient : adjustList)
            if (patient && patient->IsActive())
                patient->Run(patient->MultiplyAgentAccelarationCR(1 / hurry, fillTime));
    lineAdjusting = false;
}

void ReceptionLine::MoveUp(WalkingCustomer& patient, int slot, float hurry, bool isFirst) {
    constexpr float kRun = 7;  // metres a second: who is still at the door shouldn't fly
    patient.ChangeMovePoint();
    patient.ChangeAgentSpeed(std::min(Settings().moveUpSpeed * hurry, kRun), isFirst);
    if (Settings().changesAcceleration) patient.Run(patient.MultiplyAgentAccelarationCR(hurry, 0));
    patient.WalkTo(*lineParent->Child(slot), -1);
}

// ---- The ring

Tween ReceptionLine::StartRing(double seconds) {
    Isbusy = true;
    if (Desk()->taskFillPolish) Desk()->taskFillPolish->TaskAppear();
    Tween ring = fillImage ? ExtensionMethods::DOFillAmountInverse(*fillImage, 1, float(seconds))
                           : Countdown(*this, seconds);
    return ring.With(Ease::OutQuad).Then([this] { EmptyRing(); });
}

void ReceptionLine::StopRing(Tween ring) {
    if (!ring.IsAlive()) return;
    ring.Kill();
    EmptyRing();
}

void ReceptionLine::EmptyRing() {
    Isbusy = vibActive = false;
    if (Desk()->taskFillPolish) Desk()->taskFillPolish->TaskComplete();
    if (fillImage) ExtensionMethods::SetFillAmountInverse(*fillImage, 0);
}

// ---- Money

Routine ReceptionLine::SpawnMoneyCR(Vector3 position, int value) {
    constexpr int kNote = 10;
    for (int left = value; left > 0; left -= kNote) OweToPlayer(std::min(left, kNote));
    co_await PhysicsStep();
    for (int left = value; left > 0; left -= kNote) {
        if (!moneyStorage->is_StorageMax) PutOutNote(position, std::min(left, kNote), "Reception");
        if (Desk() && Desk()->playerIn) MervikVibration::VibrateLight();
        if (Settings().notePause > 0)
            co_await Seconds(Settings().notePause);
        else
            co_await PhysicsStep();
    }
}

void ReceptionLine::PutOutNote(Vector3 position, int value, std::string_view tag) {
    constexpr float kAtThePile = 4;  // metres
    NoteLook look{.thick = Hospital().Wallet().MoneyFactor() > 1, .tag = tag};
    Ref<SceneObject> note =
        moneyStorage->moneyStorage->TakeOwed(int(GetAbilitiesIncomeSkill() * float(value)), position, look);
    if (!note) return;
    if (Desk() && Desk()->playerIn) SoundManager::Play(SoundEffects::ReceptionPayment);

    SceneObject& player = Hospital().Player().Object();
    if (moneyStorage->playerIN &&
        glm::distance(moneyStorage->Object().Position(), player.Position()) > kAtThePile)
        moneyStorage->playerIN = false;
    NoteFlights* flights = Hospital().Notes();
    if (moneyStorage->playerIN && flights)
        flights->MoneyCollectAnimation(*note, player, NoteValue(*note));
    else
        moneyStorage->Take(note, true);
}

void ReceptionLine::OweToPlayer(int value) {
    moneyStorage->moneyStorage->Owe(int(GetAbilitiesIncomeSkill() * float(value)));
}

void ReceptionLine::Describe(Report& report) const {
    report("waiting", int(patientList.size()))("coming", int(adjustList.size() - patientList.size()));
}
