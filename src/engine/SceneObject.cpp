#include "engine/SceneObject.h"

#include <algorithm>
#include <cstring>
#include <typeindex>
#include <unordered_map>

#include "engine/Log.h"
#include "engine/Physics.h"
#include "engine/World.h"

SceneObject& SceneObject::Make(std::string name, SceneObject* parent, Vector3 localPosition) {
    Scene& scene = parent ? *parent->scene : World::Get().SceneForNewObjects();
    auto* object = new SceneObject(std::move(name), scene);
    object->parent = parent;
    object->local.position = localPosition;
    object->Siblings().push_back(object);
    object->RefreshShown();
    return *object;
}

SceneObject::~SceneObject() {
    for (Component* component : components) delete component;
    for (SceneObject* child : children) delete child;
}

void SceneObject::SetLayer(int newLayer) {
    if (layer == newLayer) return;
    layer = newLayer;
    Physics::Get().LayerChanged(*this);
}

std::string SceneObject::Path() const {
    std::string path = name;
    for (const SceneObject* at = parent; at; at = at->parent) path = at->name + "/" + path;
    return path;
}

// ---- Shown and hidden

bool SceneObject::IsParentShown() const { return parent ? parent->isShown : scene->IsOpen(); }

void SceneObject::SetActive(bool active) {
    if (activeSelf == active) return;
    activeSelf = active;
    RefreshShown();
}

void SceneObject::RefreshShown() {
    bool shown = activeSelf && IsParentShown() && IsAlive();
    if (shown == isShown) return;
    if (!shown) return BecomeHidden();
    auto& batch = World::Get().batch;
    size_t first = batch.size();
    BecomeShown();
    TakeEffect(first);
}

// Marks the whole subtree first, so that whoever is created finds the others shown already.
void SceneObject::BecomeShown() {
    isShown = true;
    auto& batch = World::Get().batch;
    for (Component* component : components) batch.push_back(component);
    for (SceneObject* child : children)
        if (child->activeSelf) child->BecomeShown();
}

// Keeps the scene's order among equals. Nearly everybody has order 0, so few have to move.
void SceneObject::SortByOrder(std::vector<Component*>& batch, size_t first) {
    auto isBefore = [](Component* a, Component* b) { return a->order < b->order; };
    auto begin = batch.begin() + long(first);
    for (auto at = begin; at != batch.end(); ++at)
        if (at != begin && isBefore(*at, *(at - 1)))
            std::rotate(std::upper_bound(begin, at, *at, isBefore), at, at + 1);
}

// First every "created" of the batch, then every "shown". Callbacks may show and hide others meanwhile: their
// batches lie on top of this one and are gone when they return.
void SceneObject::TakeEffect(size_t first) {
    World& world = World::Get();
    auto& batch = world.batch;
    size_t end = batch.size();
    SortByOrder(batch, first);
    for (size_t i = first; i < end; i++) {
        Component& component = *batch[i];
        if (component.isCreated || !component.IsAlive() || !component.object->isShown) continue;
        component.isCreated = true;
        component.OnCreated();
    }
    for (size_t i = first; i < end; i++) {
        Component& component = *batch[i];
        if (component.isCreated && component.isOn && component.IsAlive() && component.object->isShown)
            world.SetActive(component, true);
    }
    batch.resize(first);
}

void SceneObject::BecomeHidden() {
    isShown = false, timesHidden++;
    for (size_t i = 0; i < components.size(); i++) {
        World::Get().SetActive(*components[i], false);
        components[i]->StopRoutines();
    }
    for (size_t i = 0; i < children.size(); i++) {
        SceneObject* child = children[i];
        if (!child->isShown) continue;
        child->BecomeHidden();
        // It may have left the family as it was hidden, and another one has its place now.
        if (i >= children.size() || children[i] != child) i = size_t(-1);
    }
}

// ---- Family

std::vector<SceneObject*>& SceneObject::Siblings() const { return parent ? parent->children : scene->roots; }

SceneObject* SceneObject::Ancestor(int levels) const {
    SceneObject* at = parent;
    while (at && --levels > 0) at = at->parent;
    return at;
}

SceneObject* SceneObject::Child(int number) const {
    return number >= 0 && number < ChildCount() ? children[size_t(number)] : nullptr;
}

SceneObject* SceneObject::Child(std::string_view childName) const {
    for (SceneObject* child : children)
        if (child->name == childName) return child;
    return nullptr;
}

SceneObject* SceneObject::Find(std::string_view path) const {
    size_t slash = path.find('/');
    SceneObject* child = Child(path.substr(0, slash));
    return child && slash != std::string_view::npos ? child->Find(path.substr(slash + 1)) : child;
}

int SceneObject::SiblingIndex() const {
    auto& siblings = Siblings();
    return int(std::find(siblings.begin(), siblings.end(), this) - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
    auto& siblings = Siblings();
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp(index, 0, int(siblings.size())), this);
}

void SceneObject::SetParent(SceneObject* newParent, bool keepWorldPose) {
    if (newParent == parent) return;
    if (newParent && newParent->IsBelow(*this)) {
        Log::Error("{} can't hang below itself", Path());
        return;
    }
    Pose before = WorldPose();
    std::erase(Siblings(), this);
    parent = newParent;
    Scene& target = newParent ? *newParent->scene : *scene;
    if (&target != scene) ForEach([&](SceneObject& object) { return object.scene = &target, true; });
    Siblings().push_back(this);
    MarkMoved();
    if (keepWorldPose) {
        SetRotation(before.rotation);
        Vector3 above = parent ? parent->Scale() : Vector3(1);
        for (int axis = 0; axis < 3; axis++)
            local.scale[axis] = above[axis] != 0 ? before.scale[axis] / above[axis] : before.scale[axis];
        SetPosition(before.position);
    }
    RefreshShown();
}

bool SceneObject::IsBelow(const SceneObject& other) const {
    for (const SceneObject* at = this; at; at = at->parent)
        if (at == &other) return true;
    return false;
}

// ---- Pose

const SceneObject::Pose& SceneObject::WorldPose() const {
    if (isWorldKnown) return world;
    isWorldKnown = true;
    moves++;
    if (!parent) return world = local;
    const Pose& above = parent->WorldPose();
    world.position = above.position + above.rotation * (above.scale * local.position);
    world.rotation = above.rotation * local.rotation;
    world.scale = above.scale * local.scale;
    return world;
}

void SceneObject::MarkMoved() {
    if (!isWorldKnown) return;  // then nothing below it is known either
    isWorldKnown = false;
    if (isZone) Physics::Get().ZoneMoved(*this);
    for (SceneObject* child : children) child->MarkMoved();
}

void SceneObject::SetPosition(Vector3 position) {
    SetLocalPosition(parent ? parent->ToLocal(position) : position);
}

void SceneObject::SetRotation(Quaternion rotation) {
    SetLocalRotation(parent ? glm::normalize(glm::conjugate(parent->Rotation()) * rotation) : rotation);
}

void SceneObject::LookAt(Vector3 point) {
    Vector3 direction = point - Position();
    if (glm::dot(direction, direction) > 1e-12f) SetRotation(LookAlong(direction));
}

Vector3 SceneObject::ToWorld(Vector3 point) const {
    const Pose& pose = WorldPose();
    return pose.position + pose.rotation * (pose.scale * point);
}

Vector3 SceneObject::ToLocal(Vector3 point) const {
    const Pose& pose = WorldPose();
    Vector3 turned = glm::conjugate(pose.rotation) * (point - pose.position);
    for (int axis = 0; axis < 3; axis++)
        if (pose.scale[axis] != 0) turned[axis] /= pose.scale[axis];
    return turned;
}

Matrix4 SceneObject::WorldMatrix() const {
    const Pose& pose = WorldPose();
    Matrix4 matrix = glm::mat4_cast(pose.rotation);
    for (int axis = 0; axis < 3; axis++) matrix[axis] *= pose.scale[axis];
    matrix[3] = Vector4(pose.position, 1);
    return matrix;
}

// ---- Components, copy, end

namespace {
uint32_t KindOf(const Component& component) {
    static std::unordered_map<std::type_index, uint32_t> kinds;
    return kinds.try_emplace(typeid(component), uint32_t(kinds.size())).first->second;
}
}  // namespace

void SceneObject::Adopt(Component& component, uint16_t listens, int order,
                        Component* (*clone)(const Component&)) {
    World& world = World::Get();
    component.object = this;
    component.listens = listens;
    this->listens |= listens;
    component.order = int16_t(order);
    component.clone = clone;
    component.kind = KindOf(component);
    component.serial = ++world.lastSerial;
    components.push_back(&component);
    if (!isShown) return;
    size_t first = world.batch.size();
    world.batch.push_back(&component);
    TakeEffect(first);
}

// Finds the copy of what stood inside a cloned object.
class CloneMap {
public:
    void Enter(const Living& original, Living& copy) { pairs.push_back({&original, &copy}); }
    // References to things outside the original stay as they are.
    void Relink(const CopiedReference& reference) const;

private:
    std::vector<std::pair<const Living*, Living*>> pairs;
};

// The copy of a class lies in memory like its original, so the part's own class needn't be known.
void CloneMap::Relink(const CopiedReference& reference) const {
    for (const auto& [original, copy] : pairs) {
        if (original->place != *reference.place) continue;
        if (LifeTable::At(original->place).generation != *reference.generation) return;
        char* target;
        std::memcpy(&target, reference.target, sizeof target);
        target = reinterpret_cast<char*>(copy) + (target - reinterpret_cast<const char*>(original));
        std::memcpy(reference.target, &target, sizeof target);
        *reference.place = copy->place;
        *reference.generation = LifeTable::At(copy->place).generation;
        return;
    }
}

SceneObject& SceneObject::Clone(SceneObject* newParent) {
    CloneMap copies;
    SceneObject* above = newParent ? newParent : parent;
    std::vector<CopiedReference> references;
    CopiedReference::all = &references;
    SceneObject& copy = CloneTree(nullptr, copies);
    CopiedReference::all = nullptr;
    for (const CopiedReference& reference : references) copies.Relink(reference);
    copy.ForEach([&](SceneObject& object) {
        for (Component* component : object.components) component->OnCloned();
        return true;
    });
    copy.parent = above;
    if (above) copy.ForEach([&](SceneObject& object) { return object.scene = above->scene, true; });
    copy.Siblings().push_back(&copy);
    copy.RefreshShown();
    return copy;
}

// The copy hangs nowhere yet, so nothing in it is created before all of it is there.
SceneObject& SceneObject::CloneTree(SceneObject* newParent, CloneMap& copies) {
    auto* copy = new SceneObject(name, *scene);
    copies.Enter(*this, *copy);
    copy->tag = tag;
    copy->layer = layer;
    copy->activeSelf = activeSelf;
    copy->local = local;
    copy->parent = newParent;
    for (Component* component : components) {
        if (component->isLeaving) continue;
        if (!component->clone) {
            Log::Error("{}: a component that can't be copied", Path());
            continue;
        }
        Component* twin = component->clone(*component);
        copies.Enter(*component, *twin);
        copy->Adopt(*twin, component->listens, component->order, component->clone);
    }
    for (SceneObject* child : children) copy->children.push_back(&child->CloneTree(copy, copies));
    return *copy;
}

void SceneObject::Destroy(double afterSeconds) {
    if (afterSeconds > 0) {
        Ref<SceneObject> self(this);
        World::Get().Schedule(nullptr, afterSeconds, 0, false, [self] {
            if (self) self->Destroy();
        });
        return;
    }
    if (isLeaving) return;
    isLeaving = true;
    World::Get().leavingObjects.push_back(this);
}

void SceneObject::End() {
    if (isShown) BecomeHidden();
    std::erase(Siblings(), this);
    ForEach([&](SceneObject& object) {
        for (Component* component : object.components) World::Get().End(*component);
        object.EndLife();
        return true;
    });
    scene->removed.emplace_back(this);
}
