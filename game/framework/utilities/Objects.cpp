/*
 * Carries out what scene objects do on waking and restarting. Persistent keeps one instance across
 * scenes, PlatformObjectActivator removes or switches off its object by platform, and for
 * Restartable a single component runs the routine that calls them all.
 */
#include "game/framework/utilities/Objects.h"

#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Persistent.h"
#include "game/framework/utilities/PlatformObjectActivator.h"
#include "game/framework/utilities/Restartable.h"

#include <algorithm>

namespace framework {

void ObjectParenting::Add(engine::SceneObject& parent, engine::SceneObject& child) {
    engine::Transform& place = child.GetTransform();
    // The parent comes first, as the local values below are measured from it.
    place.SetParent(&parent.GetTransform());
    place.SetLocalPosition({});
    place.SetLocalRotation({});
    place.SetLocalScale(engine::Vector3::One());
    child.SetLayer(parent.Layer());
}

engine::Global<bool> Restartable::_block{false};

void Restartable::Invoke(engine::World& world) {
    if (auto* any = world.Find<Restartable>()) any->TryToRestart();
}

void Restartable::TryToRestart() { GetWorld().Get<engine::Routines>().Start(this, RestartAll()); }

engine::Routine Restartable::RestartAll() {
    // Waits for one frame's end at least, and for more while blocked. The Restartables are looked
    // up only afterwards, so those made in the meantime are called too.
    do co_await engine::FrameEnd();
    while (_block);
    for (Restartable* each : GetWorld().FindAll<Restartable>()) each->Object().Call("Restart");
}

void Persistent::Awake() {
    if (_instance) return Object().DestroyNow();
    Object().SurviveScenes();
    _instance = this;
}

void PlatformObjectActivator::Awake() {
    // An empty enabledIn names no platform, so the object goes.
    if (Current == Platform::Any || std::count(enabledIn.begin(), enabledIn.end(), Current)) return;
    if (destroy)
        Object().DestroyNow();
    else
        Object().SetActive(false);
}

}  // namespace framework

COMPONENT(framework::Persistent)
COMPONENT(framework::Restartable)
COMPONENT(framework::PlatformObjectActivator)
COMPONENT(framework::PreviewCulling)
