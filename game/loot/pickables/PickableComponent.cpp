#include "game/loot/pickables/PickableComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/items/table/Items.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/loot/pickables/Pickables.h"
#include "game/loot/pickables/PickablesManager.h"

#include <cmath>

namespace loot {

void PickableComponent::Disable() {
    if (auto* collider = Get<engine::Collider>()) collider->SetEnabled(false);
}

// --- It bobs ---

void FloatingItemComponent::Init() {
    constexpr float begin = -0.07f;
    engine::Vector3 place = GetTransform().LocalPosition();
    place.y = begin;
    GetTransform().SetLocalPosition(place);
}
void FloatingItemComponent::Update() {
    constexpr float bob = 0.05f, deepest = -0.75f, surface = -0.01f;
    if (_isPause) return;
    const float seconds = GetWorld().GetClock().Delta();
    engine::Vector3 place = GetTransform().LocalPosition();
    if (_move == Move::Bob) {
        if (std::abs(place.y) > bob) _plusDelta = std::copysign(_plusDelta, -place.y);
        place.y += _plusDelta * seconds;
    } else if (_move == Move::Down) {
        if (place.y >= deepest) place.y -= 2 * _speedSwim * seconds;
    } else {
        place.y += _speedSwim * seconds;
        if (place.y > surface) _move = Move::Bob;
    }
    GetTransform().SetLocalPosition(place);
}

// --- It is gathered ---

void CollectorController::OnEnter(engine::Collider& other) {
    auto* pickable = other.Object().Tag() == "Item" ? other.Get<PickableComponent>() : nullptr;
    const Pickable* row = pickable && !pickable->Special ? _pickables->Get(pickable->Uid) : nullptr;
    if (!row) return;
    for (const ItemEntry& each : row->Items)
        if (!each.IsSpecial && each.Name != "Nothing")
            _collect->Fire(Uid, *_items->Get(each.Name), each.Count(*_random));
    pickable->Object().SetActive(false);
}

}  // namespace loot

COMPONENT(loot::PickableComponent)
COMPONENT(loot::FloatingItemComponent)
COMPONENT(loot::CollectorController)
