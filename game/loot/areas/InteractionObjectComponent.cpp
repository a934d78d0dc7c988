/*
 * Reports the birth, entry, tap and destruction of a scene object as InteractionSignal actions,
 * which go unsent when no signal was injected.
 */
#include "game/loot/areas/InteractionObjectComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/loot/areas/InteractionSignals.h"

namespace loot {

void InteractionObjectComponent::Start() {
    // Otherwise it sleeps until InteractionEnable is fired with its own uid.
    if (_enableOnStart) return Born();
    if (_enable)
        _enable->Listen(this, [this](const std::string& uid) {
            if (uid == Uid) Born();
        });
}
void InteractionObjectComponent::Born() {
    if (_signal) _signal->Fire(*this, InteractionAction::IWasBorn);
    // The signal goes first, then the operations listed for step 0; those of other steps are not
    // called here.
    for (const Events& each : _events)
        if (each.Step == 0 && each.Object) each.Object->Call(each.Calls, each.With);
}
void InteractionObjectComponent::OnEnter(engine::Collider& other) {
    if (_signal && other.Object().Tag() == "Player") _signal->Fire(*this, InteractionAction::CameToArea);
}
void InteractionObjectComponent::Click(bool) {
    if (_signal) _signal->Fire(*this, InteractionAction::IWasTapped);
}
void InteractionObjectComponent::OnDestroy() {
    if (_signal) _signal->Fire(*this, InteractionAction::IDestroyed);
}

}  // namespace loot

COMPONENT(loot::InteractionObjectComponent)
