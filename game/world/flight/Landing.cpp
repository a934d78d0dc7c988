#include "game/world/flight/Landing.h"

#include "engine/core/Log.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"

#include <algorithm>

namespace world {

// The raft lands on all sand, and on solid stone or untagged things; not on islets, unseen walls or its own pieces.
void LandingLocator::LateUpdate() {
    auto* raft = Object().GetAbove<FlyView>();
    if (!raft || raft->DirectionY() >= 0) return;
    constexpr float Over = 1.5f;     // it may have sunk in since it last looked
    constexpr float settled = 0.1f;  // so deep it rests in the ground: whoever walks below steps up on deck again
    float sunk = 0;
    const engine::Ray down{GetTransform().Position() + engine::Vector3::Up() * Over, -engine::Vector3::Up()};
    const auto mask = engine::Layers::Default() - engine::Layers{"Foundation", "ColliderBarier", "Player"};
    for (const engine::Hit& hit :
         GetWorld().Get<engine::Physics>().RayAll(down, {.Length = Over + _baseThickness, .Mask = mask})) {
        const std::string& tag = hit.Object()->Tag();
        const bool isGround = tag == "Sand" || ((tag == "Stone" || tag == "Untagged") && !hit.Collider->Trigger());
        if (isGround && hit.Object()->GetAbove<FlyView>() != raft)
            sunk = std::max(sunk, Over + _baseThickness - hit.Distance);
    }
    if (sunk < settled) return;
    raft->SetPosition(raft->Position() + engine::Vector3::Up() * (sunk - settled));
    FlyManager::StopLanding = true;
}

void LandingDestroyer::OnEnter(engine::Collider& other) {
    static const int resources = engine::Layers::Number("ResOnIsland");
    engine::SceneObject& thing = other.Object();
    if (FlyManager::IsOnSand || (thing.Layer() != resources && thing.Tag() != "DestroyIfNeed")) return;
    engine::Log(Object().Name() + " crushes " + thing.Path());
    thing.Destroy();
}

void SkyWall::Update() {
    if (_isOpen == FlyManager::IsOnSand) return;
    _isOpen = FlyManager::IsOnSand;
    for (engine::Collider* wall : Object().GetAll<engine::Collider>()) wall->SetEnabled(!_isOpen);
}

}  // namespace world

COMPONENT(world::LandingLocator)
COMPONENT(world::LandingDestroyer)
COMPONENT(world::SkyWall)
