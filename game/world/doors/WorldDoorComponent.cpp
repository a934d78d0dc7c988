#include "game/world/doors/WorldDoorComponent.h"

#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"

namespace world {

// Only an active door can be aimed at.
void WorldDoorComponent::SetState(WorldDoorState state) {
    if (_beforeOpenState) _beforeOpenState->SetActive(state != WorldDoorState::Opened);
    if (_afterOpenState) _afterOpenState->SetActive(state == WorldDoorState::Opened);
    Object().SetLayer(state == WorldDoorState::Active ? "WorldDoor" : "Default");
}
void WorldDoorComponent::Open(engine::Callback<> done) {
    if (auto* action = Object().Get<IDoorOpenAction>())
        action->Open(std::move(done));
    else
        done();
}

void SwingDoorOpenAction::Open(engine::Callback<> done) {
    if (auto* sound = Get<engine::AudioSource>()) sound->Play();
    GetWorld()
        .Get<engine::Tweens>()
        .TurnLocal(*_leaf, engine::Quaternion::Euler({0, -90, 0}), 1.5f)
        .OnEnd(std::move(done));
}

}  // namespace world

COMPONENT(world::WorldDoorComponent)
COMPONENT(world::SwingDoorOpenAction)
