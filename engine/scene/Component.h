#pragma once
// What a scene object does. A component is made by templates (COMPONENT in its .cpp) or by SceneObject::Add<T>().
//
//     class Wheel final : public engine::Component {
//     public:
//         void Inject(Clock& clock);        // services, filled like a constructor's arguments, before Awake
//         FIELDS(_speed, _rim)              // read from the template; a Ref is written there as a path: "Cart/Rim"
//     private:
//         void Update() override;
//
// A class derived from another component names it: FIELDS_AFTER(Base, ...), without fields FIELDS_AFTER(Base). The base's
// Inject runs first.

#include "engine/core/Life.h"
#include "engine/core/Maths.h"

namespace engine {

class Rectangle;
class Scene;
class SceneObject;
class Transform;
class World;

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
    bool Running() const;  // enabled, on an object active in its scene, and awake
    void Destroy();        // this component alone, at the frame's end

    template <class T>
    T* Get() const;  // a neighbour on the same object

    void Describe(Fields&) {}

protected:
    Component() = default;

    // Called once, at the first activation in the scene; then OnEnable at each activation, OnDisable at each end of one.
    virtual void Awake() {}
    virtual void OnEnable() {}
    virtual void Start() {}  // once, just before the first of the calls below
    // Not overriding one of these three costs nothing: the default takes the component off that list.
    virtual void FixedUpdate();
    virtual void Update();
    virtual void LateUpdate();
    virtual void OnDisable() {}
    virtual void OnDestroy() {}
    virtual void OnPause(bool /*paused*/) {}
    virtual void OnFocus(bool /*focused*/) {}
    virtual void OnQuit() {}  // reaches everybody before anything is disabled or destroyed

private:
    friend class SceneObject;
    friend class World;
    SceneObject* _object = nullptr;
    bool _enabled = true, _awake = false, _running = false, _started = false, _dying = false, _injected = false;
    unsigned char _calls = 0;  // which frame calls it wants
};

}  // namespace engine
