#include "mechanics/money/MoneyNotes.h"

#include <charconv>
#include <string>

#include "engine/Physics.h"
#include "engine/Tween.h"
#include "mechanics/money/MoneyStorage.h"
#include "mechanics/money/OwedMoney.h"
#include "mechanics/money/Storage.h"
#include "mechanics/money/WalletBase.h"
#include "mechanics/progress/RunningHospital.h"
#include "services/Pool.h"

namespace {
constexpr std::string_view kKind = "Money";
constexpr float kThick = 2.1f;  // twice a note, and a little air

void MakePlain(SceneObject& note) {
    KillTweens(note);
    note.SetName(kKind);
    note.SetTag("Untagged");
    note.SetLayer(Layer::Money);
    note.SetLocalScale(1);
    note.SetRotation({1, 0, 0, 0});
    note.Need<Debtor>().place = nullptr;
}
}  // namespace

Ref<SceneObject> TakeNote(int value, Vector3 at, NoteLook look) {
    SceneObject* note = Pool::Borrow(kKind);
    if (!note) return nullptr;

    MakePlain(*note);
    char name[12];
    auto end = std::to_chars(name, name + sizeof name, value).ptr;
    note->SetName({name, size_t(end - name)});
    note->SetTag(look.tag);
    if (look.thick) note->SetLocalScale(Vector3(1, kThick, 1));
    note->SetPosition(at);
    note->Get<Debtor>()->place = look.owedBy;
    return note;
}

int NoteValue(const SceneObject& note) {
    const std::string& name = note.Name();
    int value = 0;
    auto [end, error] = std::from_chars(name.data(), name.data() + name.size(), value);
    return error == std::errc() && end == name.data() + name.size() ? value : 0;
}

void PayIntoPile(Storage& pile, int value, Vector3 at, NoteLook look) {
    if (MoneyStorage* zone = pile.moneyStorage.Get()) {
        zone->Owe(value);
        pile.Take(zone->TakeOwed(value, at, look));
    } else {
        pile.Take(TakeNote(value, at, look));
    }
}

bool HasRoom(Storage& pile) {
    if (MoneyStorage* zone = pile.moneyStorage.Get()) zone->FreePlaces();
    return !pile.is_StorageMax;
}

void PayUnlessFull(Storage& pile, int value, Vector3 at, int factor) {
    if (HasRoom(pile)) PayIntoPile(pile, value * factor, at, {.thick = factor > 1});
}

void SettleNote(SceneObject& note) {
    auto* debtor = note.Get<Debtor>();
    if (debtor && debtor->place) debtor->place->Settle(NoteValue(note));
    if (debtor) debtor->place = nullptr;
}

bool LiesThere(const Ref<SceneObject>& note) {
    return note && note->IsShown() && note->Layer() != Layer::MoneyInFlight;
}

void ReturnNote(SceneObject& note) {
    MakePlain(note);
    Pool::GiveBack(&note);
}
