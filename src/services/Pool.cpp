/*
 * Lends out scene objects by kind and takes them back. At creation each child becomes the first
 * thing of its own kind, on a holder of its own, and then the stock is filled up. Get moves a
 * thing from its holder to Taken or makes a copy, and SendBack finds the way home by name, tag or
 * PoolHome.
 */
#include "services/Pool.h"

#include <algorithm>

#include "engine/Log.h"
#include "engine/Report.h"

namespace {
// Where a borrowed thing belongs, whatever its name became.
struct PoolHome final : Component {
    explicit PoolHome(SceneObject& holder) : holder(holder) {}
    Ref<SceneObject> holder;
};
}  // namespace

void Pool::OnCreated() {
    if (outlineActivator) outlineActivator->MoneyOutlineCheck();
    if (isScenePool) BecomeInstance();
    // The kinds must exist before they are filled, since FillPool looks them up by name.
    CreatePool();
    FillPoolObjects();
}

void Pool::AddKind(SceneObject& first, int count, Maker makeAnew) {
    first.Hide();  // it must not come to life before it lies on its shelf
    first.SetParent(&Object(), false);
    // Noted before Shelve, which looks for the maker in this list.
    if (makeAnew) makers.push_back({first.Name(), makeAnew});
    // Before the pool opens, the thing just waits as a child and its count is noted; CreatePool
    // and FillPoolObjects do the rest. Afterwards both happen at once.
    if (isOpen) {
        Shelve(first);
        if (count > 0) FillPool(first.Name(), count);
    } else if (count > 0) {
        poolObjects.push_back({first.Name(), count});
    }
}

void Pool::CreatePool() {
    // The number of rounds is fixed first, as each round takes the front child away and adds a
    // holder. With A and B, the first round leaves B and A's holder, the second just the two
    // holders.
    for (int round = Object().ChildCount(); round > 0; round--) {
        SceneObject* first = Object().Child(0);
        if (first == Taken.Get())
            first->SetSiblingIndex(Object().ChildCount());
        else
            Shelve(*first);
    }
    if (!Taken) Taken = SceneObject::Make("Taken*", &Object());
    isOpen = true;
}

void Pool::Shelve(SceneObject& first) {
    SceneObject& holder = SceneObject::Make(first.Name(), &Object());
    holder.Hide();
    first.SetParent(&holder);
    // Things built by a maker get theirs in MakeCopy.
    first.Add<PoolHome>(holder);
    Maker make = nullptr;
    for (const auto& [name, maker] : makers)
        if (name == first.Name()) make = maker;
    SubPoolDictionary.push_back({first.Name(), holder, make});
}

void Pool::FillPoolObjects() {
    for (const PoolObject& kind : poolObjects) FillPool(kind.name, kind.count);
}

// ---- Borrow and give back

SceneObject* Pool::Get(std::string_view name) {
    const SubPool* kind = Find(name);
    SceneObject* object = kind ? kind->holder->Child(0) : nullptr;
    if (!object) {
        Log::Error("The pool has no \"{}\"", name);
        return nullptr;
    }
    // With three on the shelf the first one leaves and two remain. With one it stays as the
    // pattern, and a copy goes straight to Taken.
    if (kind->holder->ChildCount() > 1)
        object->SetParent(Taken.Get());
    else
        object = &MakeCopy(*kind, *object, *Taken);
    // A maker's copy arrives hidden, and so does a first thing taken in by AddKind.
    object->Show();
    return object;
}

void Pool::SendBack(SceneObject* Obj) {
    if (!Obj) return;
    for (const std::string* key : {&Obj->Name(), &Obj->Tag()}) {
        if (const SubPool* kind = Find(*key)) return Park(*Obj, *kind->holder);
        // Every note bears its worth as its name: once is enough to tell.
        if (std::find(unknown.begin(), unknown.end(), *key) == unknown.end() && !itExists(*key))
            unknown.push_back(*key);
    }
    // The last resort, when neither name nor tag is a kind. Without a home the object stays where
    // it is.
    PoolHome* home = Obj->Get<PoolHome>();
    if (home && home->holder) Park(*Obj, *home->holder);
}

// The object isn't hidden itself: lying below the hidden holder is enough.
void Pool::Park(SceneObject& object, SceneObject& holder) {
    object.SetPosition(Object().Position());
    object.SetParent(&holder);
}

void Pool::SendBackAfterTime(SceneObject* _object, float _time) { Run(GiveBackLater(_object, _time)); }

Routine Pool::GiveBackLater(Ref<SceneObject> object, float seconds) {
    co_await BetterWaitForSeconds::Wait(seconds);
    SendBack(object.Get());
}

void Pool::SendBackAllChildrenOf(SceneObject& Parent) {
    // Counted beforehand, so a child that belongs nowhere and stays can't keep this going forever.
    for (int left = Parent.ChildCount(); left > 0; left--) SendBack(Parent.Child(0));
}

void Pool::sendBackAllTakens() {
    if (Taken) SendBackAllChildrenOf(*Taken);
}

// ---- Stock

void Pool::FillPool(std::string_view name, int number) {
    if (number <= 0) {
        Log::Error("Number must be positive!");
        return;
    }
    const SubPool* kind = Find(name);
    SceneObject* pattern = kind ? kind->holder->Child(0) : nullptr;
    if (!pattern) {
        Log::Error("The pool has no \"{}\" to copy", name);
        return;
    }
    // Added to what is there: three on the shelf and a number of five make eight.
    for (int i = 0; i < number; i++) MakeCopy(*kind, *pattern, *kind->holder);
}

void Pool::FillAllPools(int number) {
    for (const SubPool& kind : SubPoolDictionary) FillPool(kind.name, number);
}

SceneObject& Pool::MakeCopy(const SubPool& kind, SceneObject& pattern, SceneObject& parent) {
    // A clone needs only its position. What a maker builds must also be given the kind's name and
    // its home, or SendBack couldn't place it.
    if (!kind.make) {
        SceneObject& clone = pattern.Clone(&parent);
        clone.SetPosition(pattern.Position());
        return clone;
    }
    SceneObject& copy = kind.make();
    copy.Hide();
    copy.SetName(kind.name);
    copy.SetParent(&parent);
    copy.SetPosition(pattern.Position());
    copy.Add<PoolHome>(*kind.holder);
    return copy;
}

SceneObject* Pool::Return(std::string_view name) const {
    const SubPool* kind = Find(name);
    return kind ? kind->holder->Child(0) : nullptr;
}

// Logs each miss, which is why SendBack remembers the keys it has already asked about.
bool Pool::itExists(std::string_view Name) const {
    if (Find(Name)) return true;
    Log::ErrorTrace("{} does not exist in SubPoolDictionary!", Name);
    return false;
}

int Pool::CountOf(std::string_view name) const {
    const SubPool* kind = Find(name);
    // The pattern is included, so a count of 1 means that the next Get makes a copy.
    return kind ? kind->holder->ChildCount() : 0;
}

// A kind whose holder is gone counts as unknown. The result points into SubPoolDictionary, so
// don't keep it across AddKind, which may move the entries.
const Pool::SubPool* Pool::Find(std::string_view name) const {
    for (const SubPool& kind : SubPoolDictionary)
        if (kind.name == name && kind.holder) return &kind;
    return nullptr;
}

void Pool::Describe(Report& report) const {
    report("kinds", SubPoolDictionary.size())("taken", Taken ? Taken->ChildCount() : 0);
    for (const SubPool& kind : SubPoolDictionary) report(kind.name, CountOf(kind.name));
}
