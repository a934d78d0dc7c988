/*
 * Switches components on and off and keeps the world's frame lists in step. Refresh() works out
 * from the flags and the object whether the component should run, and calls back only when that
 * has changed. Destroy() merely queues the component, and SayGoodbye() makes the last call.
 */
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Lists.h"
#include "engine/scene/Transform.h"

#include <stdexcept>

namespace engine {

Transform& Component::GetTransform() const { return _object->GetTransform(); }
Rectangle* Component::GetRectangle() const { return _object->GetRectangle(); }
World& Component::GetWorld() const { return _object->GetWorld(); }

void Component::SetEnabled(bool enabled) {
    _enabled = enabled;
    Refresh();
}

void Component::Refresh() {
    const bool run = _enabled && _awake && !_ended && !_lacks && _object->ActiveInScene();
    if (run == _running) return;
    // Set before the callbacks, so an OnEnable() that disables its component gets a full Refresh()
    // of its own; the check below then keeps it off the lists.
    _running = run;
    if (run) {
        Guarded(*this, "OnEnable", [&] { OnEnable(); });
        if (_running) GetWorld()._lists->Join(*this);
    } else {
        GetWorld()._lists->Leave(*this);
        Guarded(*this, "OnDisable", [&] { OnDisable(); });
    }
}

void Component::SayGoodbye() {
    // Clears _awake before the call, so a second goodbye does nothing.
    if (std::exchange(_awake, false)) Guarded(*this, "OnDestroy", [&] { OnDestroy(); });
}

void Component::Destroy() {
    if (_dying || _ended || dynamic_cast<Transform*>(this)) return;  // an object without a place is none
    _dying = true;
    GetWorld()._lists->dyingComponents.push_back(this);
}

void Component::FixedUpdate() { GetWorld()._lists->Drop(*this, FrameCall::FixedUpdate); }
void Component::Update() { GetWorld()._lists->Drop(*this, FrameCall::Update); }
void Component::LateUpdate() { GetWorld()._lists->Drop(*this, FrameCall::LateUpdate); }

std::string PlaceOf(const Component& component, const char* step) {
    return component.GetType().Name() + "." + step + " on " + component.Object().Path();
}

}  // namespace engine
