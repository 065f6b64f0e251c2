// Everything on the floor that comes and goes is borrowed and given back: patients, notes, arrows, effects.
//
// A kind's holder is hidden, so whatever lies in it is hidden too. Things go out in the order in which they
// came in. The last one never goes: it is the pattern for new copies, so a kind never runs out.
#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/SceneObject.h"
#include "engine/StartOrder.h"
#include "services/BetterWaitForSeconds.h"
#include "services/MoneyOutlineActivator.h"

class Pool final : public Component, public Single<Pool> {
public:
    static constexpr int kOrder = StartOrder::Pool;

    using Maker = SceneObject& (*)();
    struct PoolObject {
        std::string name;
        int count = 0;  // further copies that lie ready when the scene starts
    };

    // ---- For scene builders
    std::vector<PoolObject> poolObjects;
    Ref<MoneyOutlineActivator> outlineActivator;
    Ref<SceneObject> Taken;   // parks what was handed out; made when the scene brings none
    bool isScenePool = true;  // off: a canvas keeps its icons here, and `Instance` is another one
    // The kind is called like its first thing, which the pool takes in. Copies are clones of it, unless a
    // maker is given for what can't be cloned.
    void AddKind(SceneObject& first, int count = 0, Maker makeAnew = nullptr);

    // ---- Of the scene's pool. Without one nothing comes, and what is given back stays where it is.
    static SceneObject* Borrow(std::string_view name) { return Instance() ? Instance()->Get(name) : nullptr; }
    template <class T>
    static T* Borrow(std::string_view name) {
        return Instance() ? Instance()->Get<T>(name) : nullptr;
    }
    static void GiveBack(SceneObject* object) {
        if (Instance()) Instance()->SendBack(object);
    }

    // ---- Borrow and give back
    SceneObject* Get(std::string_view name);  // shown, below `Taken`; none for an unknown kind
    template <class T>
    T* Get(std::string_view name) {
        SceneObject* object = Get(name);
        return object ? object->Get<T>() : nullptr;
    }
    // By its name, else by its tag: the worth of a note is its name, and where it came from its tag. What
    // neither tells goes back to where it came from.
    void SendBack(SceneObject* Obj);
    void SendBackAfterTime(SceneObject* _object, float _time);
    void SendBackDelay(SceneObject* Obj) { SendBackAfterTime(Obj, 0.1f); }
    void SendBackAllChildrenOf(SceneObject& Parent);
    void sendBackAllTakens();

    // ---- Stock
    void FillPool(std::string_view name, int number);
    void FillAllPools(int number);
    SceneObject* Return(std::string_view name) const;  // the first one, which stays where it is
    void Set(SceneObject& Obj, SceneObject& Target) { Obj.SetParent(&Target); }
    bool itExists(std::string_view Name) const;
    int CountOf(std::string_view name) const;

    void OnCreated() override;
    void Describe(Report& report) const override;

private:
    struct SubPool {
        std::string name;
        Ref<SceneObject> holder;
        Maker make;  // none: copies are clones
    };

    void CreatePool();
    void FillPoolObjects();
    void Shelve(SceneObject& first);
    const SubPool* Find(std::string_view name) const;
    SceneObject& MakeCopy(const SubPool& kind, SceneObject& pattern, SceneObject& parent);
    void Park(SceneObject& object, SceneObject& holder);
    Routine GiveBackLater(Ref<SceneObject> object, float seconds);

    std::vector<SubPool> SubPoolDictionary;  // in the order of the scene
    std::vector<std::pair<std::string, Maker>> makers;
    std::vector<std::string> unknown;  // names and tags of what came back, that are no kinds
    bool isOpen = false;               // the scene has started
};
