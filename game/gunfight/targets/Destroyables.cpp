#include "game/gunfight/targets/Destroyables.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"

namespace gunfight {

void ObjectForDestroyComponent::Destroy() {
    if (std::exchange(_isDestroy, true)) return;
    if (auto* body = Get<engine::Body>()) body->SetKinematic(true);  // else the pieces fall through the ground
    for (auto* collider : Object().GetAll<engine::Collider>()) collider->SetEnabled(false);
    for (auto& particles : _particles) particles->Play();
    for (auto& element : _disableElements) element->SetActive(false);
    for (auto& element : _enableElements) element->SetActive(true);
    GetWorld().Get<engine::Later>().In(this, _timeToInvisible, [this] { Object().SetActive(false); });
}

void SimpleObjectForDestroyComponent::Destroy() {
    Object().SetActive(false);
    for (auto& particles : _particlesPrefab)
        engine::Instantiate(*particles, {.Parent = Object().Parent(), .Position = GetTransform().Position()}).Play();
}

void GunFightPlayerCanDestroyObjects::OnEnter(engine::Collider& other) {
    if (auto* object = other.Object().Get<IObjectForDestroy>()) object->Destroy();
}

}  // namespace gunfight

COMPONENT(gunfight::ObjectForDestroyComponent)
COMPONENT(gunfight::SimpleObjectForDestroyComponent)
COMPONENT(gunfight::GunFightPlayerCanDestroyObjects)
