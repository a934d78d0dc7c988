#pragma once
// A named place in a scene that carries components. Held by Ref; made by World, Scene, templates or `Child`.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <vector>

namespace engine {

enum class Inactive { Skip, Include };  // whether look-ups see inactive objects

template <class T>
const ComponentType& ComponentTypeOf();  // an unresolved name here: the class's .cpp lacks its line COMPONENT(T)

class SceneObject final : public Trackable {
public:
    ~SceneObject();

    int Id() const { return _id; }  // positive, never used again in a run, another in each run
    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }
    const std::string& Tag() const { return _tag; }
    void SetTag(std::string tag);
    int Layer() const { return _layer; }
    void SetLayer(int layer);  // this object alone
    void SetLayer(std::string_view name);
    void SetLayerBelow(int layer);  // the whole subtree
    std::string Path() const;       // "Raft/Deck/Ladder", for log lines

    bool Active() const { return _active; }
    bool ActiveInScene() const { return _activeInScene; }
    void SetActive(bool active);  // runs OnEnable or OnDisable of the whole subtree before it returns

    World& GetWorld() const { return *_world; }
    Scene* GetScene() const { return _scene; }
    Transform& GetTransform() const { return *_transform; }
    Rectangle* GetRectangle() const;

    SceneObject* Parent() const;
    std::vector<SceneObject*> Children() const;  // a copy, without those being destroyed
    std::size_t ChildCount() const;
    SceneObject* Child(std::string_view path) const;  // "Main/Buttons", "../Door"; inactive ones too; none when absent
    SceneObject& AddChild(std::string name);          // inside an interface the child has a Rectangle

    // Destroyed objects stay usable until the frame's end, but look-ups, layouts and child lists skip them at once.
    void Destroy();
    void Destroy(float seconds);  // of game time
    void DestroyNow();
    bool Dying() const { return _dying; }
    bool Leaving() const;  // its scene is going, or the program ends
    void SurviveScenes();  // for an object without parent

    // By class, base class or interface, enabled or not, in component order.
    template <class T>
    T* Get() const {
        return static_cast<T*>(Find(typeid(T), &Cast<T>));
    }
    template <class T>
    std::vector<T*> GetAll() const;
    template <class T>
    T* GetBelow(Inactive inactive = Inactive::Skip) const;  // itself first, then depth first
    template <class T>
    std::vector<T*> GetAllBelow(Inactive inactive = Inactive::Skip) const;
    template <class T>
    T* GetAbove() const;  // itself first, then the nearest
    template <class T>
    std::vector<T*> GetAllAbove() const;

    template <class T>
    T& Add() {  // awake on return, if active
        return static_cast<T&>(Attach(ComponentTypeOf<T>()));
    }
    template <class T>
    T& GetOrAdd() {
        T* found = Get<T>();
        return found ? *found : Add<T>();
    }
    Component* Add(std::string_view type);  // a class that COMPONENT names
    const std::vector<Component*>& Components() const { return _components; }

    // A named operation of any component here: OPERATIONS(Open, Close) in its class. False, with a log line, when
    // unknown.
    bool Call(std::string_view operation, const std::string& argument = "");

    // Each listener ends with its owner.
    Signal<>& Enabled() { return Signals().enabled; }
    Signal<>& Disabled() { return Signals().disabled; }
    Signal<>& Destroyed() { return Signals().destroyed; }  // the object can still be read
    Signal<>& Updated() { return Pulse().updated; }        // each frame while the object is active
    Signal<>& LateUpdated() { return Pulse().lateUpdated; }

private:
    friend class Component;
    friend class Scenes;
    friend class Transform;
    friend class Trees;
    friend class World;
    SceneObject(World& world, Scene& scene, std::string name, const ComponentType& transform);

    template <class T>
    static void* Cast(Component* component) {
        return dynamic_cast<T*>(component);
    }
    using Caster = void* (*)(Component*);
    void* Find(const std::type_info& type, Caster cast) const;
    void FindAll(const std::type_info& type, Caster cast, std::vector<void*>& found) const;
    void* FindBelow(const std::type_info& type, Caster cast, Inactive inactive) const;
    void FindAllBelow(const std::type_info& type, Caster cast, Inactive inactive, std::vector<void*>& found) const;
    Component& Attach(const ComponentType& type);
    void ReplaceTransform(Transform& transform);
    void Awaken(Component& component);
    bool Counts() const;

    struct Events {
        Signal<> enabled, disabled, destroyed, updated, lateUpdated;
    };
    Events& Signals();
    Events& Pulse();

    void Refresh();  // activates or deactivates the subtree when due
    static void WakeUp(const std::vector<SceneObject*>& tops);
    void FallAsleep();
    void TellActive();
    void Collect(std::vector<SceneObject*>& tree, Inactive inactive);  // itself first, then depth first
    void EnterScene(Scene* scene);

    World* _world;
    Scene* _scene = nullptr;
    Transform* _transform = nullptr;
    Rectangle* _rectangle = nullptr;
    int _id, _layer = 0;
    std::string _name, _tag = "Untagged";
    bool _active = true, _activeInScene = false, _dying = false, _ended = false, _pulses = false, _toldActive = false;
    std::vector<Component*> _components;  // owned
    std::unique_ptr<Events> _events;
    std::vector<std::shared_ptr<void>> _kept;  // what its components refer to
};

template <class T>
std::vector<T*> Typed(const std::vector<void*>& found) {
    std::vector<T*> typed;
    typed.reserve(found.size());
    for (void* each : found) typed.push_back(static_cast<T*>(each));
    return typed;
}
template <class T>
std::vector<T*> SceneObject::GetAll() const {
    std::vector<void*> found;
    FindAll(typeid(T), &Cast<T>, found);
    return Typed<T>(found);
}
template <class T>
T* SceneObject::GetBelow(Inactive inactive) const {
    return static_cast<T*>(FindBelow(typeid(T), &Cast<T>, inactive));
}
template <class T>
std::vector<T*> SceneObject::GetAllBelow(Inactive inactive) const {
    std::vector<void*> found;
    FindAllBelow(typeid(T), &Cast<T>, inactive, found);
    return Typed<T>(found);
}
template <class T>
T* SceneObject::GetAbove() const {
    for (const SceneObject* object = this; object; object = object->Parent())
        if (T* found = object->Get<T>()) return found;
    return nullptr;
}
template <class T>
std::vector<T*> SceneObject::GetAllAbove() const {
    std::vector<void*> found;
    for (const SceneObject* object = this; object; object = object->Parent())
        object->FindAll(typeid(T), &Cast<T>, found);
    return Typed<T>(found);
}
template <class T>
T* Component::Get() const {
    return Object().Get<T>();
}

}  // namespace engine
