// A thing in a scene: a place, a name, children and components.
//
// An object has an own flag, and is *shown* when its own flag and those of all its ancestors are set. Its
// name is data: the worth of a note, the number of a room, a part of a stored key.
#pragma once
#include <functional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/Component.h"

class Scene;

class SceneObject final : public Living {
public:
    // Below `parent`, or at the top of the scene that is being built (else of the open one).
    static SceneObject& Make(std::string name, SceneObject* parent = nullptr, Vector3 localPosition = {});
    SceneObject(const SceneObject&) = delete;
    ~SceneObject() override;

    // ---- Name, tag, layer
    const std::string& Name() const { return name; }
    void SetName(std::string_view newName) { name = newName; }
    const std::string& Tag() const { return tag; }
    void SetTag(std::string_view newTag) { tag = newTag; }
    int Layer() const { return layer; }
    void SetLayer(int newLayer);  // counts as hidden and shown again for zones
    std::string Path() const;     // with all ancestors, for messages

    // ---- Shown and hidden
    void SetActive(bool active);
    void Show() { SetActive(true); }
    void Hide() { SetActive(false); }
    bool IsActiveSelf() const { return activeSelf; }
    bool IsShown() const { return isShown; }
    uint32_t TimesHidden() const { return timesHidden; }  // tells whether it was hidden in between

    // ---- Family
    SceneObject* Parent() const { return parent; }
    SceneObject* Ancestor(int levels) const;  // 1: the parent; none beyond the top
    std::span<SceneObject* const> Children() const { return children; }
    int ChildCount() const { return int(children.size()); }
    SceneObject* Child(int number) const;  // none outside the list
    SceneObject* Child(std::string_view childName) const;
    SceneObject* Find(std::string_view path) const;  // "Body/Head", hidden ones too
    int SiblingIndex() const;
    void SetSiblingIndex(int index);
    // Usually a thing stays where it is in the world; in a hand or a list it keeps its local values.
    void SetParent(SceneObject* newParent, bool keepWorldPose = true);
    bool IsBelow(const SceneObject& other) const;  // or the same

    // ---- Pose
    Vector3 Position() const { return WorldPose().position; }
    Quaternion Rotation() const { return WorldPose().rotation; }
    Vector3 Scale() const { return WorldPose().scale; }
    Vector3 Euler() const { return ToEuler(Rotation()); }
    Vector3 Forward() const { return Rotation() * kForward; }
    void SetPosition(Vector3 position);
    void SetRotation(Quaternion rotation);
    void SetEuler(Vector3 degrees) { SetRotation(FromEuler(degrees)); }
    void LookAt(Vector3 point);
    Vector3 LocalPosition() const { return local.position; }
    Quaternion LocalRotation() const { return local.rotation; }
    Vector3 LocalScale() const { return local.scale; }
    Vector3 LocalEuler() const { return ToEuler(local.rotation); }
    void SetLocalPosition(Vector3 position) { local.position = position, MarkMoved(); }
    void SetLocalRotation(Quaternion rotation) { local.rotation = rotation, MarkMoved(); }
    void SetLocalEuler(Vector3 degrees) { SetLocalRotation(FromEuler(degrees)); }
    void SetLocalScale(Vector3 scale) { local.scale = scale, MarkMoved(); }
    void SetLocalScale(float scale) { SetLocalScale(Vector3(scale)); }
    Vector3 ToWorld(Vector3 localPoint) const;
    Vector3 ToLocal(Vector3 worldPoint) const;
    Matrix4 WorldMatrix() const;
    uint32_t Moves() const {  // grows whenever the world pose changed
        if (!isWorldKnown) WorldPose();
        return moves;
    }

    // ---- Components
    template <class T, class... Args>
    T& Add(Args&&... args);
    template <class T>
    T* Get() const;
    template <class T>
    T& Need() {  // adds it where it is missing
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    template <class T>
    T* GetInParents() const;  // itself first, then the nearest ancestor
    template <class T>
    T* GetBelow(bool hiddenToo = false) const;  // itself first, then in hierarchy order
    template <class T>
    std::vector<T*> AllBelow(bool hiddenToo = false) const;
    std::span<Component* const> Components() const { return components; }

    // ---- Copy and end
    // The subtree with its plain values; no routines, calls or tweens. Beside the original unless told
    // otherwise.
    SceneObject& Clone(SceneObject* newParent = nullptr);
    void Destroy(double afterSeconds = 0);  // at the end of the frame
    bool IsLeaving() const { return isLeaving; }

    // Every object of the subtree, itself first, in hierarchy order. The visitor returns false to skip what
    // is below.
    template <class Visit>
    void ForEach(Visit&& visit) {
        if (!visit(*this)) return;
        for (size_t i = 0; i < children.size(); i++) children[i]->ForEach(visit);
    }

private:
    friend class Component;
    friend class Physics;
    friend class Scene;
    friend class World;

    struct Pose {
        Vector3 position{0};
        Quaternion rotation{1, 0, 0, 0};
        Vector3 scale{1};
    };

    SceneObject(std::string name, Scene& scene) : name(std::move(name)), scene(&scene) {}
    const Pose& WorldPose() const;
    void MarkMoved();
    void Adopt(Component& component, uint16_t listens, int order, Component* (*clone)(const Component&));
    std::vector<SceneObject*>& Siblings() const;
    bool IsParentShown() const;
    void RefreshShown();
    void BecomeShown();
    void BecomeHidden();
    static void TakeEffect(size_t first);
    static void SortByOrder(std::vector<Component*>& batch, size_t first);
    void End();
    SceneObject& CloneTree(SceneObject* newParent, class CloneMap& copies);

    std::string name, tag = "Untagged";
    int layer = 0;
    uint16_t listens = 0;  // what any of its components ever listened to
    bool activeSelf = true, isShown = false, isLeaving = false;
    bool isZone = false;  // its moves matter to others: zones and walls
    SceneObject* parent = nullptr;
    Scene* scene;
    std::vector<SceneObject*> children;
    std::vector<Component*> components;
    Pose local;
    mutable Pose world;
    mutable bool isWorldKnown = false;
    mutable uint32_t moves = 0;
    uint32_t timesHidden = 0;
};

// ---------------------------------------------------------------------------------------------------------------

// A class that must exist before others says so: `static constexpr int kOrder = -100;`
template <class T>
constexpr int CreationOrder() {
    if constexpr (requires { T::kOrder; })
        return T::kOrder;
    else
        return 0;
}

template <class T, class... Args>
T& SceneObject::Add(Args&&... args) {
    static_assert(std::is_base_of_v<Component, T>);
    T* component = new T(std::forward<Args>(args)...);
    Component* (*clone)(const Component&) = nullptr;
    if constexpr (std::is_copy_constructible_v<T>)
        clone = [](const Component& original) -> Component* {
            return new T(static_cast<const T&>(original));
        };
    Adopt(*component, Component::WhatListens<T>(), CreationOrder<T>(), clone);
    return *component;
}

template <class T>
T* SceneObject::Get() const {
    for (Component* component : components)
        if (T* found = component->As<T>()) return found;
    return nullptr;
}

template <class T>
T* SceneObject::GetInParents() const {
    for (const SceneObject* at = this; at; at = at->parent)
        if (T* found = at->Get<T>()) return found;
    return nullptr;
}

template <class T>
T* SceneObject::GetBelow(bool hiddenToo) const {
    if (!hiddenToo && !isShown) return nullptr;
    if (T* found = Get<T>()) return found;
    for (SceneObject* child : children)
        if (T* found = child->GetBelow<T>(hiddenToo)) return found;
    return nullptr;
}

template <class T>
std::vector<T*> SceneObject::AllBelow(bool hiddenToo) const {
    std::vector<T*> all;
    const_cast<SceneObject*>(this)->ForEach([&](SceneObject& object) {
        if (!hiddenToo && !object.isShown) return false;
        for (Component* component : object.components)
            if (T* found = component->As<T>()) all.push_back(found);
        return true;
    });
    return all;
}
