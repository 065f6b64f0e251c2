#include "engine/World.h"

#include <algorithm>

#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/Navigation.h"
#include "engine/Physics.h"
#include "engine/Store.h"
#include "engine/Tween.h"
#include "engine/sound/SoundMixer.h"

World& World::Get() {
    // Never destroyed: what is static may still ask for it while the program ends.
    static World& world = *new World;
    return world;
}

World::World()
    : active(std::make_unique<Scene>("", -1)), survivors(std::make_unique<Scene>("Survivors", -1)) {
    active->isOpen = survivors->isOpen = true;
}
World::~World() = default;

Scene::~Scene() {
    for (SceneObject* root : roots) delete root;
}

SceneObject* Scene::Find(std::string_view objectName) const {
    SceneObject* first = nullptr;
    for (SceneObject* root : roots)
        root->ForEach([&](SceneObject& object) {
            bool isBetter = !first || (object.IsShown() && !first->IsShown());
            if (object.Name() == objectName && isBetter) first = &object;
            return true;
        });
    return first;
}

// ---- Scenes

void World::AddRecipe(SceneRecipe recipe) {
    std::erase_if(recipes, [&](const SceneRecipe& one) { return one.name == recipe.name; });
    recipes.push_back(std::move(recipe));
}

const SceneRecipe* World::FindRecipe(std::string_view name) const {
    for (const SceneRecipe& recipe : recipes)
        if (recipe.name == name) return &recipe;
    return nullptr;
}

const SceneRecipe* World::FindRecipe(int index) const {
    for (const SceneRecipe& recipe : recipes)
        if (recipe.index == index) return &recipe;
    return nullptr;
}

std::shared_ptr<SceneLoading> World::Load(std::string_view name) {
    loading = std::make_shared<SceneLoading>();
    loading->recipe = FindRecipe(name);
    if (!loading->recipe) Log::Error("There is no scene \"{}\"", name);
    return loading;
}

std::shared_ptr<SceneLoading> World::Load(int index) {
    const SceneRecipe* recipe = FindRecipe(index);
    return Load(recipe ? std::string_view(recipe->name) : "?");
}

void World::KeepAcrossScenes(SceneObject& object) {
    if (object.parent) object.SetParent(nullptr);
    std::erase(object.scene->roots, &object);
    object.ForEach([&](SceneObject& below) { return below.scene = survivors.get(), true; });
    survivors->roots.push_back(&object);
    object.RefreshShown();
}

void World::OpenNow(const SceneRecipe& recipe) {
    SceneRecipe kept = recipe;  // the builder may add recipes
    CloseActiveScene();
    active = std::make_unique<Scene>(kept.name, kept.index);
    building = active.get();
    kept.build();
    building = nullptr;
    active->isOpen = true;
    size_t first = batch.size();
    for (size_t i = 0; i < active->roots.size(); i++)
        if (active->roots[i]->activeSelf && !active->roots[i]->isShown) active->roots[i]->BecomeShown();
    SceneObject::TakeEffect(first);
    sceneOpened(*active);
    isNewScene = true;
}

void World::OpenLoadedScene() {
    if (!loading || !loading->recipe) return;
    // Some frames with a growing bar come first, since the building itself takes one long frame.
    constexpr float kFilled = 0.9f, kStep = 0.3f;
    if (loading->progress < kFilled) {
        loading->progress = std::min(kFilled, loading->progress + kStep);
        return;
    }
    auto opened = std::exchange(loading, nullptr);
    opened->progress = 1;
    OpenNow(*opened->recipe);
}

void World::CloseActiveScene() {
    for (size_t i = active->roots.size(); i-- > 0;) {
        SceneObject* root = active->roots[i];
        if (root->isShown) root->BecomeHidden();
    }
    while (!active->roots.empty()) active->roots.back()->End();
    physicsSteps.Forget(), frameCalls.Forget(), afterFrames.Forget();
    for (auto* list : {&calls, &realCalls})
        std::erase_if(*list, [](const DelayedCall& call) { return call.isTied && !call.host; });
    active.reset();
}

void World::Restart() {
    CloseActiveScene();
    while (!survivors->roots.empty()) survivors->roots.back()->End();
    physicsSteps.Forget(), frameCalls.Forget(), afterFrames.Forget();
    calls.clear(), realCalls.clear(), starting.clear(), leavingObjects.clear(), leavingComponents.clear();
    {
        std::lock_guard guard(posting);
        posted.clear();
    }
    survivors = std::make_unique<Scene>("Survivors", -1);
    active = std::make_unique<Scene>("", -1);
    active->isOpen = survivors->isOpen = true;
    loading.reset();
    isPaused = isJustBack = false, hasFocus = true;
    Physics::Get().Forget(), Navigation::Get().Forget(), Tweens::Get().Forget();
    Clock::Get().Restart();
    Scheduler::Get().BeginFrame(0, 0);
    Statics::Reset();
    Log::Clear();
}

SceneObject* World::Find(std::string_view objectName) const {
    SceneObject* here = active->Find(objectName);
    if (here && here->IsShown()) return here;
    SceneObject* there = survivors->Find(objectName);
    return there && (there->IsShown() || !here) ? there : here;
}

// ---- The frame

void World::Advance(double gameSeconds) {
    constexpr double kFrame = 1.0 / 60;
    for (double left = gameSeconds; left > Clock::kSliver; left -= kFrame) Frame(kFrame);
}

void World::Frame(double realSeconds) {
    if (isPaused) return;
    // A browser measures it from before the pause, in which nothing went on.
    constexpr double kLongestAfterPause = 0.1;
    if (std::exchange(isJustBack, false)) realSeconds = std::min(realSeconds, kLongestAfterPause);
    Clock& clock = Clock::Get();
    clock.BeginFrame(realSeconds);
    SoundMixer::Get().Advance(realSeconds);
    Scheduler::Get().BeginFrame(clock.GameSeconds(), clock.RealSeconds());

    TakeOutside();
    while (clock.TakePhysicsStep()) StepPhysics();
    RunPendingStarts();
    frameCalls.Call(&Component::OnFrame);
    Navigation::Get().MoveAgents();
    Tweens::Get().Step();
    Scheduler::Get().WakeForFrame();
    RunCalls(calls, clock.GameSeconds());
    afterFrames.Call(&Component::OnAfterFrame);
    RemoveLeaving();
    if (draw) draw();
    Scheduler::Get().WakeForFrameEnd();
    // A change of scene is the moment for what may take a while.
    std::exchange(isNewScene, false) ? Store().ForceToDisk() : Store().EndFrame();
}

void World::TakeOutside() {
    {
        std::lock_guard guard(posting);
        std::swap(posted, taking);
    }
    for (auto& event : taking) event();
    taking.clear();
    OpenLoadedScene();
    RunCalls(realCalls, Clock::Get().RealSeconds());
    if (takeInput) takeInput();
}

void World::StepPhysics() {
    Clock::Get().EnterPhysicsStep();
    RunPendingStarts();
    physicsSteps.Call(&Component::OnPhysicsStep);
    RunPendingStarts();  // who was shown just now may stand in somebody's zone
    Physics::Get().Step();
    Scheduler::Get().WakeForPhysicsStep();
    Clock::Get().LeavePhysicsStep();
}

void World::RunPendingStarts() {
    for (size_t i = 0; i < starting.size(); i++) {  // starting one may show others: they join the end
        Component* component = starting[i].Get();
        if (!component || component->isStarted || !component->isActive) continue;
        component->isStarted = true;
        component->OnStarted();
    }
    starting.clear();
}

void World::SetActive(Component& component, bool isActive) {
    if (component.isActive == isActive) return;
    component.isActive = isActive;
    if (!isActive) return component.OnHidden();
    if (!component.isStarted) starting.push_back(&component);
    if (component.listens & Component::kPhysicsStep) physicsSteps.Enlist(component);
    if (component.listens & Component::kFrame) frameCalls.Enlist(component);
    if (component.listens & Component::kAfterFrame) afterFrames.Enlist(component);
    component.OnShown();
}

void World::Roll::Enlist(Component& component) {
    if (component.enlisted & which) return;
    component.enlisted |= which;
    joining.push_back(&component);
}

void World::Roll::Call(void (Component::*call)()) {
    if (!joining.empty()) {
        auto isBefore = [](const Component* a, const Component* b) {
            return a->order != b->order ? a->order < b->order : a->serial < b->serial;
        };
        for (Component* component : joining)
            members.insert(std::upper_bound(members.begin(), members.end(), component, isBefore), component);
        joining.clear();
    }
    size_t kept = 0;
    for (size_t i = 0; i < members.size(); i++) {  // nobody joins or goes while this runs
        Component* component = members[i];
        if (!component->isActive) {
            component->enlisted &= uint16_t(~which);
            continue;
        }
        members[kept++] = component;
        if (component->isStarted) (component->*call)();
    }
    members.resize(kept);
}

void World::Roll::Forget() {
    auto isGone = [](const Component* component) { return !component->IsAlive(); };
    std::erase_if(members, isGone);
    std::erase_if(joining, isGone);
}

// ---- Calls later

CallId World::Schedule(Component* host, double after, double every, bool isReal, Component::Callback call) {
    const Clock& clock = Clock::Get();
    double now = isReal ? clock.RealSeconds() : clock.GameSeconds();
    (isReal ? realCalls : calls)
        .push_back({now + std::max(after, 0.0), every, ++lastCall, host, host != nullptr, std::move(call)});
    if (host) host->hasCalls = true;
    return lastCall;
}

void World::AfterRealSeconds(double seconds, Component::Callback call) {
    Schedule(nullptr, seconds, 0, true, std::move(call));
}

void World::Cancel(CallId id) {
    for (auto* list : {&calls, &realCalls})
        for (DelayedCall& call : *list)
            if (call.id == id) call.id = 0;
}
void World::CancelAll(const Component& host) {
    for (auto* list : {&calls, &realCalls})
        for (DelayedCall& call : *list)
            if (call.host == &host) call.id = 0;
}
bool World::IsScheduled(CallId id) const {
    auto isIt = [id](const DelayedCall& call) { return call.id == id; };
    return id && (std::ranges::any_of(calls, isIt) || std::ranges::any_of(realCalls, isIt));
}

void World::RunCalls(std::vector<DelayedCall>& list, double now) {
    for (size_t i = 0, count = list.size(); i < count; i++) {  // calls made meanwhile wait for the next frame
        DelayedCall& due = list[i];
        if (!due.id || due.at > now + Clock::kSliver) continue;
        if (due.isTied && !due.host) {
            due.id = 0;
            continue;
        }
        Component::Callback call = due.call;  // the list may grow under it
        if (due.every > 0)
            due.at += due.every;
        else
            due.id = 0;
        call();
    }
    std::erase_if(list, [](const DelayedCall& call) { return call.id == 0; });
}

// ---- Removal

void World::End(Component& component) {
    if (!component.IsAlive()) return;
    SetActive(component, false);
    component.StopRoutines();
    component.CancelCalls();
    if (component.isCreated) component.OnDestroyed();
    component.EndLife();
}

void World::RemoveLeaving() {
    for (size_t i = 0; i < leavingComponents.size(); i++) {
        Component* component = leavingComponents[i].Get();
        if (!component) continue;
        End(*component);
        std::erase(component->object->components, component);
        component->object->scene->removed.emplace_back(component);
    }
    leavingComponents.clear();
    for (size_t i = 0; i < leavingObjects.size(); i++)
        if (SceneObject* object = leavingObjects[i].Get()) object->End();
    leavingObjects.clear();
}

// ---- The phone

void World::Post(std::function<void()> fromOutside) {
    std::lock_guard guard(posting);
    posted.push_back(std::move(fromOutside));
}

void World::TellPhone(void (Component::*call)()) {
    std::vector<Ref<Component>> listeners;
    for (Scene* scene : {active.get(), survivors.get()})
        for (SceneObject* root : scene->roots)
            root->ForEach([&](SceneObject& object) {
                for (Component* component : object.components)
                    if ((component->listens & Component::kPhone) && component->isActive)
                        listeners.push_back(component);
                return object.isShown;
            });
    for (auto& listener : listeners)
        if (listener) (listener.Get()->*call)();
}

void World::Pause(bool pause) {
    if (isPaused == pause) return;
    isPaused = pause, isJustBack = !pause;
    TellPhone(pause ? &Component::OnPaused : &Component::OnResumed);
    if (pause) Store().ForceToDisk();
}

void World::SetFocus(bool focus) {
    if (hasFocus == focus) return;
    hasFocus = focus;
    TellPhone(focus ? &Component::OnFocusGained : &Component::OnFocusLost);
    if (!focus) Store().ForceToDisk();
}

void World::Quit() {
    TellPhone(&Component::OnQuitting);
    CloseActiveScene();
    active = std::make_unique<Scene>("", -1);
    while (!survivors->roots.empty()) survivors->roots.back()->End();
    Store().ForceToDisk();
}
