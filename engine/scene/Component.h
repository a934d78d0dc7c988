#pragma once
// What a scene object does. A component is made by templates or by SceneObject::Add<T>(); its .cpp ends with the line
// COMPONENT(X), from engine/scene/ComponentType.h.
//
//     class Wheel final : public engine::Component {
//     public:
//         void Inject(Clock& clock);        // services, filled like a constructor's arguments, before Awake
//         FIELDS(_speed, _rim)              // read from the template; a Ref is written there as a path: "Cart/Rim"
//         OPERATIONS(Roll, Stop)            // methods that texts call by name, with no or one argument
//     private:
//         void Update() override;
//
// A class derived from another component names it: FIELDS_AFTER(Base, ...), without fields FIELDS_AFTER(Base). The
// base's Inject runs first.

#include "engine/core/Life.h"
#include "engine/core/Maths.h"
#include "engine/scene/Operations.h"

#include <array>
#include <cstdint>

namespace engine {

class Rectangle;
class Scene;
class SceneObject;
class Transform;
class World;
struct ComponentType;

class Component : public Trackable {
public:
    virtual ~Component() = default;
    Component(const Component&) = delete;

    SceneObject& Object() const { return *_object; }  // valid from before Awake to after OnDestroy
    Transform& GetTransform() const;
    Rectangle* GetRectangle() const;  // none outside the interface
    World& GetWorld() const;

    bool Enabled() const { return _enabled; }  // its own switch, whatever its object's
    void SetEnabled(bool enabled);
    bool Running() const { return _running; }  // enabled, on an object active in its scene, and awake
    void Destroy();                            // this component alone, at the frame's end
    bool Dying() const { return _dying; }

    template <class T>
    T* Get() const;  // a neighbour on the same object

    const ComponentType& GetType() const { return *_type; }

    // What a class without its own has.
    using FieldsBase = void;
    void Describe(Fields&) {}
    void Inject() {}
    bool Operate(std::string_view, const std::string&) { return false; }

protected:
    Component() = default;

    // Called once, at the first activation in the scene; then OnEnable at each activation, OnDisable at each end of
    // one.
    virtual void Awake() {}
    virtual void OnEnable() {}
    virtual void Start() {}  // once, just before the first of the frame calls
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    virtual void OnPause(bool /*paused*/) {}
    virtual void OnFocus(bool /*focused*/) {}
    virtual void OnQuit() {}  // reaches everybody before anything is disabled or destroyed

private:
    // The frame calls. Not overriding one costs nothing: the default takes the whole class off that list. That is why
    // nobody can call it.
    virtual void FixedUpdate();
    virtual void Update();
    virtual void LateUpdate();

    friend class SceneObject;
    friend class Trees;
    friend class World;
    void Refresh();     // runs OnEnable or OnDisable when due
    void SayGoodbye();  // runs OnDestroy, unless that is done or it never was awake

    enum class Queue : std::uint8_t { None, Joining, Joined };
    SceneObject* _object = nullptr;
    const ComponentType* _type = nullptr;
    bool _enabled = true, _awake = false, _running = false, _started = false, _dying = false, _ended = false;
    bool _injected = false, _lacks = false;  // lacks a service: it never runs, since it would reach for it
    Queue _queue = Queue::None;
    std::array<std::uint32_t, 3> _places{};  // in the lists of the frame calls
};

}  // namespace engine
