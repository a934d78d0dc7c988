/*
 * Wraps common steps on objects, buttons and sliders in static functions that keep no state.
 * Activation passes from a Ref to its pointer, and from a component to its object. BehaviourUtils
 * looks for something that exists before it makes anything new. The listener helpers hand
 * callbacks to the control's own signal, which holds them from then on.
 */
#pragma once
// Short hands for scene objects and interface elements.

#include "engine/gui/Button.h"
#include "engine/gui/Slider.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

namespace framework {

// They do nothing for a null pointer, or for an object that is gone.
struct ObjectActivationHelpers {
    static void SetActive(engine::SceneObject* object, bool active) {
        if (object) object->SetActive(active);
    }
    static void Activate(engine::SceneObject* object) { SetActive(object, true); }
    static void Deactivate(engine::SceneObject* object) { SetActive(object, false); }
    // Switches the whole object, so the components beside this one are affected as well.
    static void Activate(engine::Component* component) {
        if (component) component->Object().SetActive(true);
    }
    static void Deactivate(engine::Component* component) {
        if (component) component->Object().SetActive(false);
    }
    // The pointer type that Get returns picks the overload for objects or the one for components.
    template <class T>
    static void Activate(const engine::Ref<T>& target) {
        Activate(target.Get());
    }
    template <class T>
    static void Deactivate(const engine::Ref<T>& target) {
        Deactivate(target.Get());
    }
};

struct TransformHelpers {
    static void DestroyChildren(engine::Transform& transform) {
        for (engine::SceneObject* child : transform.Object().Children()) child->Destroy();
    }
};

struct ObjectParenting {
    static void Add(engine::SceneObject& parent, engine::SceneObject& child);  // at its origin, on its layer
};

struct BehaviourUtils {
    // The object is looked up by name and made only when none is found; GetOrAdd likewise keeps a
    // component that is already there.
    template <class T>
    static T& GetOrAddComponentTo(engine::World& world, const std::string& name) {
        engine::SceneObject* object = world.Find(name);
        return (object ? *object : world.Make(name)).GetOrAdd<T>();
    }
    // Any such component of the scene, else one on a new object below the parent. It takes the name, when there is one.
    template <class T>
    static T& InstantiateIfNotExists(engine::SceneObject& parent, const std::string& name = "") {
        // Searches the parent's whole world, so what is found may lie elsewhere than below the
        // parent.
        T* found = parent.GetWorld().Find<T>();
        if (!found) return parent.AddChild("New Object").Add<T>();
        if (!name.empty()) found->Object().SetName(name);
        return *found;
    }
};

struct UiListenerHelpers {
    static void ListenClick(engine::Button& button, engine::Callback<> callback) {
        button.Clicked.Listen(std::move(callback));
    }
    // T comes from the method's parameter alone, as type_identity_t keeps value out of the
    // deduction. A method that takes a float can therefore be given a plain 3.
    template <class O, class T>
    static void ListenClick(engine::Button& button, O* owner, void (O::*callback)(T), std::type_identity_t<T> value) {
        // The lambda keeps its own copy of value, so later changes to the caller's variable don't
        // reach the click.
        button.Clicked.Listen(owner, [owner, callback, value] { (owner->*callback)(value); });
    }
    static void UnlistenClick(engine::Button& button, const engine::Callback<>& callback) {
        button.Clicked.Unlisten(callback);
    }
    // Drops the listeners that others added, too. It also reaches those made from an owner and a
    // method, whose lambda is never handed out for UnlistenClick.
    static void UnlistenAll(engine::Button& button) { button.Clicked.Clear(); }
    static void ListenChange(engine::Slider& slider, engine::Callback<float> callback) {
        slider.Changed.Listen(std::move(callback));
    }
    static void UnlistenAll(engine::Slider& slider) { slider.Changed.Clear(); }
};

}  // namespace framework
