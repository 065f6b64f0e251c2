#include "mechanics/rooms/RoomMoneyBase.h"

#include <algorithm>
#include <cmath>

#include "engine/Log.h"
#include "engine/Physics.h"
#include "engine/Random.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "engine/Tween.h"
#include "mechanics/money/MoneyNotes.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/player/AbilityValues.h"
#include "services/LoadingTime.h"
#include "services/Reward.h"

namespace {
constexpr int kMostTips = 20;

int MoneyFactor() { return Hospital().IsOpen() ? Hospital().Wallet().MoneyFactor() : 1; }
}  // namespace

void RoomMoneyBase::OnCreated() {
    RoomComponent::OnCreated();
    account = Object().Need<OwedMoney>();
    constexpr double kFirst = 10, kEvery = 0.5;
    CallEvery(kLoadingSeconds + kFirst, kEvery, [this] { RemoveMoneyControl(); });
}

void RoomMoneyBase::OnStarted() {
    int left = Landing() ? account->Amount() : 0;
    int worth = std::max(GetTip(), (left + kMostTips - 1) / kMostTips);
    for (; left > 0; left -= worth) {
        NoteLook look{.thick = Tips().isThick, .tag = "Tip", .owedBy = account.Get()};
        Ref<SceneObject> note = TakeNote(std::min(left, worth), PlaceOnFloor(), look);
        if (!note) return;
        note->SetEuler({0, float(Random::Range(0, 360)), 0});
        KeepHere(*note);
    }
}

int RoomMoneyBase::GetRoomPrice(bool offlineGame) const {
    return moneyPriceMultiply() * 10 * (offlineGame ? 1 : MoneyFactor());
}

int RoomMoneyBase::GetTip() const {
    constexpr const char* kTips[] = {"tip_0", "tip_1", "tip_2"};  // by the room's level
    int tip = Reward::For(kTips[room ? std::clamp(room->roomLevel, 0, 2) : 0]).money;
    return tip + GetAbility(tip);
}

int RoomMoneyBase::GetAbility(int roomTip) const {
    float percent = Ability::ValueOf(Ability::AbilityType::TipEarnings);
    return int(std::ceil((1 + percent / 100) * float(roomTip))) - roomTip;
}

// ---- Tips

void RoomMoneyBase::ThrowMoneyInRoom(SceneObject& sourceTransform) {
    const TipSettings& tips = Tips();
    if (!room || !Landing() || (tips.oncePerCleaning && !room->tipMoneyReady)) return;
    room->tipMoneyReady = false;
    int factor = MoneyFactor();
    Ref<SceneObject> note = account->PutOut(GetTip() * factor, sourceTransform.Position(),
                                            {.thick = tips.isThick || factor > 1, .tag = "Tip"});
    if (!note) return;

    note->SetLayer(Layer::MoneyInFlight);
    float turn = float(Random::Range(0, 360));
    note->SetEuler({0, turn, 0});
    RotateTo(*note, FromEuler({float(Random::Range(120, 90)), turn, 0}), tips.seconds);
    JumpTo(*note, PlaceOnFloor(), tips.height, 1, tips.seconds).Then([this, note, turn] {
        if (!note || LayOnAnother(*note)) return;
        RotateTo(*note, FromEuler({0, turn, 0}), 0.25);
        KeepHere(*note);
    });
}

SceneObject* RoomMoneyBase::Landing() const {
    size_t landing = Tips().landing;
    return landing < moneyPoints.size() ? moneyPoints[landing].Get() : nullptr;
}

Vector3 RoomMoneyBase::PlaceOnFloor() const {
    Vector3 spread = Tips().spread;
    Vector3 place = Landing()->Position() +
                    Vector3(Random::Range(-spread.x, spread.x), 0, Random::Range(spread.z, -spread.z));
    place.y = kFloorHeight;
    return place;
}

void RoomMoneyBase::KeepHere(SceneObject& note) {
    RemoveMoney(note);  // taken and lent again since the list was last looked through
    note.SetLayer(Layer::Money);
    moneyList.push_back(note);
}

// Where nobody picks up the tips they don't pile up for ever: the next ones make those worth more that lie
// there.
bool RoomMoneyBase::LayOnAnother(SceneObject& note) {
    RemoveMoneyControl();
    if (moneyList.size() < size_t(kMostTips)) return false;
    auto lies = [](const Ref<SceneObject>& tip) {
        return tip && tip->IsShown() && tip->Layer() == Layer::Money && tip->Tag() == "Tip";
    };
    auto tip = std::find_if(moneyList.begin(), moneyList.end(), lies);
    if (tip == moneyList.end()) return false;
    (*tip)->SetName(std::to_string(NoteValue(**tip) + NoteValue(note)));
    ReturnNote(note);
    return true;
}

SceneObject* RoomMoneyBase::selectMoney() const {
    for (Ref<SceneObject> money : moneyList)
        if (money && money->IsShown()) return money.Get();
    return nullptr;
}

int RoomMoneyBase::WorthOfTips() const {
    int sum = 0;
    for (const Ref<SceneObject>& tip : moneyList) {
        if (!tip || !tip->IsShown()) continue;  // collected meanwhile
        if (std::optional<int> value = ParseInt(tip->Name()))
            sum = WalletBase::Sum(sum, *value);
        else
            Log::Error("TipPrize Dogru Hesaplanmadi");
    }
    return sum;
}

void RoomMoneyBase::RemoveMoney(SceneObject& money) { std::erase(moneyList, Ref<SceneObject>(money)); }

// A note that somebody took soon lies elsewhere, in another room or on a pile. A tip laid on it there would
// be owed here for ever.
void RoomMoneyBase::RemoveMoneyControl() {
    std::erase_if(moneyList, [this](const Ref<SceneObject>& note) {
        return !note || note->Layer() == Layer::MoneyInFlight || note->Get<Debtor>()->place != account;
    });
}

void RoomMoneyBase::Describe(Report& report) const {
    report("tips", moneyList.size())("worth", WorthOfTips())("price", GetRoomPrice());
}
