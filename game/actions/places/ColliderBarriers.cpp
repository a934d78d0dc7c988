#include "game/actions/places/ColliderBarriers.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/IConstructionSource.h"
#include "game/building/pieces/NewBuildValue.h"

#include <algorithm>
#include <array>

namespace actions {
namespace {

constexpr std::array Floors{"WoodenFoundation", "WoodenSteelFoundation", "FinishedWoodenFoundation",
                            "ExpensiveWoodenFoundation", "GhostFloor"};

}  // namespace

void ModernColliderBarrier::BuildColliders() {
    for (auto* collider : Object().GetAllBelow<engine::Collider>())
        if (IsFoundationUnder(collider->GetTransform().Position())) collider->SetEnabled(false);
}
void ModernColliderBarrier::Enable(bool on) {
    for (auto* collider : Object().GetAllBelow<engine::Collider>())
        if (!IsFoundationUnder(collider->GetTransform().Position())) collider->SetEnabled(on);
}
bool ModernColliderBarrier::IsFoundationUnder(engine::Vector3 position) const {
    const engine::Ray down{position + engine::Vector3::Up() * 2, -engine::Vector3::Up()};
    return !GetWorld().Get<engine::Physics>().RayAll(down, {.Length = 5, .Mask = {"Foundation"}}).empty();
}

void ColliderBarriersManager::BuildColliders(const Pieces& pieces) {
    for (const auto& [value, object] : pieces)
        if (object && std::find(Floors.begin(), Floors.end(), value->Uid) != Floors.end())
            CreateBarrier(*object, "GhostColliderBarrier");
}
void ColliderBarriersManager::CreateBarrier(engine::SceneObject& piece, const std::string& uid) {
    engine::SceneObject* prefab = _constructionSource.GetConstructionPrefab(uid);
    if (!prefab) return;
    auto* barrier = engine::Instantiate(*prefab, &piece).Get<ModernColliderBarrier>();
    if (!barrier) return;
    barrier->Enable(false);
    _barriers.emplace_back(barrier);
}
void ColliderBarriersManager::Enable(bool on) {
    if (std::exchange(_isEnabled, on) == on) return;
    for (auto& barrier : _barriers)
        if (barrier) barrier->Enable(on);
}

}  // namespace actions

COMPONENT(actions::ModernColliderBarrier)
SERVICE(actions::ColliderBarriersManager)
