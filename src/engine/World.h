// The loaded scenes and the frame that moves them.
#pragma once
#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/Event.h"
#include "engine/SceneObject.h"

// One scene: a tree of objects, built hidden and shown as a whole.
class Scene {
public:
    Scene(std::string name, int index) : name(std::move(name)), index(index) {}
    ~Scene();
    Scene(const Scene&) = delete;

    const std::string name;
    const int index;

    const std::vector<SceneObject*>& Roots() const { return roots; }
    bool IsOpen() const { return isOpen; }
    SceneObject* Find(std::string_view objectName) const;  // anywhere, the shown ones first

private:
    friend class SceneObject;
    friend class World;
    std::vector<SceneObject*> roots;
    std::vector<std::unique_ptr<Living>> removed;  // readable until the scene goes
    bool isOpen = false;
};

// A scene that can be loaded: its builder fills the empty scene with objects.
struct SceneRecipe {
    int index;
    std::string name;
    void (*build)();
};

// A scene on its way in. It opens at the start of a frame.
struct SceneLoading {
    const SceneRecipe* recipe = nullptr;  // none: there is no such scene, and it never opens
    float progress = 0;                   // 1 when it is open
};

class World {
public:
    static World& Get();

    // ---- Scenes
    void AddRecipe(SceneRecipe recipe);
    const std::vector<SceneRecipe>& Recipes() const { return recipes; }
    const SceneRecipe* FindRecipe(std::string_view name) const;
    const SceneRecipe* FindRecipe(int index) const;
    std::shared_ptr<SceneLoading> Load(std::string_view name);
    std::shared_ptr<SceneLoading> Load(int index);
    Scene& ActiveScene() { return *active; }
    Scene& Survivors() { return *survivors; }
    void KeepAcrossScenes(SceneObject& object);  // outlives scene loads from now on
    Event<const Scene&> sceneOpened;

    // Builds and opens a scene of its own at once, in place of the active one.
    void OpenNow(const SceneRecipe& recipe);
    // An empty open scene in place of everything, all clocks and statics as in a fresh run.
    void Restart();

    // ---- Look-up in all loaded scenes
    SceneObject* Find(std::string_view objectName) const;
    template <class T>
    T* FindFirst(bool hiddenToo = false) const;
    template <class T>
    std::vector<T*> FindAll(bool hiddenToo = false) const;

    // ---- The frame
    void Frame(double realSeconds);
    void Advance(double gameSeconds);  // frames of 1/60 s, for tests and headless play
    void Pause(bool isPaused);         // the phone put the game into the background, or took it back
    void SetFocus(bool hasFocus);
    void Quit();  // tells everybody; the last write follows
    // Runs with the next frame's outside events, never inside the call. Any thread may call it.
    void Post(std::function<void()> fromOutside);
    // Real time, tied to no object: for what frees something global.
    void AfterRealSeconds(double seconds, Component::Callback call);

    // Called once a frame, at its place in the order.
    std::function<void()> takeInput, draw;
    std::function<void()> endProgram;  // once this frame is over; whoever runs the frames sets it

private:
    friend class Component;
    friend class SceneObject;

    // The components that override one of the frame's calls, by order and age.
    class Roll {
    public:
        explicit Roll(Component::Listens which) : which(which) {}
        void Enlist(Component& component);
        void Call(void (Component::*call)());
        void Forget();  // drops who is gone, before their memory goes

    private:
        Component::Listens which;
        std::vector<Component*> members, joining;
    };
    struct DelayedCall {
        double at, every;  // every 0: once
        CallId id;
        Ref<Component> host;
        bool isTied;
        Component::Callback call;
    };

    World();
    ~World();
    CallId Schedule(Component* host, double after, double every, bool isReal, Component::Callback call);
    void Cancel(CallId call);
    void CancelAll(const Component& host);
    bool IsScheduled(CallId call) const;
    void SetActive(Component& component, bool active);
    void End(Component& component);
    void RunPendingStarts();
    void StepPhysics();
    void RunCalls(std::vector<DelayedCall>& list, double now);
    void RemoveLeaving();
    void TakeOutside();
    void OpenLoadedScene();
    void CloseActiveScene();
    void TellPhone(void (Component::*call)());
    Scene& SceneForNewObjects() { return building ? *building : *active; }

    std::vector<SceneRecipe> recipes;
    std::unique_ptr<Scene> active, survivors;
    Scene* building = nullptr;
    std::shared_ptr<SceneLoading> loading;

    Roll physicsSteps{Component::kPhysicsStep}, frameCalls{Component::kFrame},
        afterFrames{Component::kAfterFrame};
    std::vector<Component*> batch;  // being shown right now; used as a stack
    std::vector<Ref<Component>> starting;
    std::vector<DelayedCall> calls, realCalls;  // on the clock of the game, and on the real one
    std::vector<Ref<SceneObject>> leavingObjects;
    std::vector<Ref<Component>> leavingComponents;
    std::vector<std::function<void()>> posted, taking;
    std::mutex posting;
    CallId lastCall = 0;
    uint32_t lastSerial = 0;
    bool isPaused = false, isJustBack = false, hasFocus = true, isNewScene = false;
};

// ---------------------------------------------------------------------------------------------------------------

template <class T>
T* World::FindFirst(bool hiddenToo) const {
    for (const Scene* scene : {active.get(), survivors.get()})
        for (SceneObject* root : scene->Roots())
            if (T* found = root->GetBelow<T>(hiddenToo)) return found;
    return nullptr;
}

template <class T>
std::vector<T*> World::FindAll(bool hiddenToo) const {
    std::vector<T*> all;
    for (const Scene* scene : {active.get(), survivors.get()})
        for (SceneObject* root : scene->Roots())
            for (T* found : root->AllBelow<T>(hiddenToo)) all.push_back(found);
    return all;
}
