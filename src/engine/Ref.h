// References to things that may be gone after a wait.
#pragma once
#include <cstdint>
#include <type_traits>
#include <vector>

struct LifeEntry {
    uint32_t generation = 1;
    bool isAlive = false;
};

// Where a thing stands in the table of the living. A place is used again only after the thing's memory was
// freed, so a stale reference never reaches a stranger.
class LifeTable {
public:
    static uint32_t Enter();
    static void Kill(uint32_t place) { entries[place].isAlive = false; }
    static void Leave(uint32_t place);
    static const LifeEntry& At(uint32_t place) { return entries[place]; }

private:
    static inline std::vector<LifeEntry> entries{LifeEntry{}};  // place 0: nothing
    static inline std::vector<uint32_t> unused;
};

// The base of all that can be referred to: scene objects and their components.
class Living {
public:
    Living() : place(LifeTable::Enter()) {}
    Living(const Living&) : Living() {}
    Living& operator=(const Living&) { return *this; }
    virtual ~Living() { LifeTable::Leave(place); }

    bool IsAlive() const { return LifeTable::At(place).isAlive; }
    // A whole number above 0, unique while the game runs, the same for a thing's whole life.
    int InstanceId() const { return int(place) | int(LifeTable::At(place).generation & 0x7FF) << 20; }

protected:
    void EndLife() { LifeTable::Kill(place); }

private:
    template <class T>
    friend class Ref;
    friend class CloneMap;
    uint32_t place;
};

// Borrows something that may be removed meanwhile; it then reads as none. A small value that copies freely,
// also into routines and waiting tests.
template <class T>
class Ref {
public:
    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* target) {
        if (!target) return;
        const Living& living = *target;
        this->target = target;
        place = living.place;
        generation = LifeTable::At(place).generation;
    }
    Ref(T& target) : Ref(&target) {}
    template <class Other>
        requires std::is_convertible_v<Other*, T*>
    Ref(const Ref<Other>& other) : target(other.target), place(other.place), generation(other.generation) {}

    T* Get() const { return IsKnown() && LifeTable::At(place).isAlive ? target : nullptr; }
    // Also after its removal: the plain fields of what has gone can be read until its scene is unloaded.
    T* Remains() const { return IsKnown() ? target : nullptr; }

    explicit operator bool() const { return Get() != nullptr; }
    T* operator->() const { return Get(); }
    T& operator*() const { return *Get(); }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }
    friend bool operator==(const Ref& a, std::nullptr_t) { return a.Get() == nullptr; }

private:
    template <class Other>
    friend class Ref;
    template <class Other>
    friend class OwnRef;
    bool IsKnown() const { return place != 0 && LifeTable::At(place).generation == generation; }

    T* target = nullptr;
    uint32_t place = 0, generation = 0;
};

// A field of a copy that is being made, and still refers to a part of the original.
struct CopiedReference {
    void* target;  // where the address stands, of whatever class
    uint32_t *place, *generation;

    static inline std::vector<CopiedReference>* all = nullptr;  // none unless something is being copied
};

// Refers to something in the same object, as a lamp does to its bulb. In a copy of the object it means the
// copy's own; what lies outside stays the same.
template <class T>
class OwnRef : public Ref<T> {
public:
    using Ref<T>::Ref;
    OwnRef() = default;
    OwnRef(const Ref<T>& other) : Ref<T>(other) {}
    OwnRef(const OwnRef& other) : Ref<T>(other) {
        if (CopiedReference::all)
            CopiedReference::all->push_back({&this->target, &this->place, &this->generation});
    }
    OwnRef& operator=(const OwnRef&) = default;
};
