#include "game/actions/aim/BeforeHim.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/items/table/Item.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/world/flight/AbstractSwitcher.h"

#include <cmath>
#include <limits>

namespace actions {

// A crate, a single thing or a well, else a station, else a heap or plant for which he has room, also one amid which he
// stands, else a rock or tree, which gives way to what he could fetch from around him unless he faces it, else a crate
// or single thing at the picture's edge. None while he aims at an enemy.
engine::SceneObject* BeforeHim::Thing(bool canFetch) const {
    constexpr float ahead = 0.8f, under = 0.6f, inView = 0.65f;  // what glows there seems to be meant
    constexpr float faced = 0.95f, far = 6;  // who goes to a thing there doesn't mean what lies at the picture's edge
    static const engine::Layers things{"DropContainer", "ResOnIsland", "Marker"}, nodes{"ResOnIsland"};
    const auto single = [](engine::SceneObject& part) {
        const engine::Component* found = part.GetAbove<loot::DropContainerComponent>();
        if (!found) found = part.GetAbove<loot::AbstractResComponentMarker>();
        if (!found) found = part.GetAbove<loot::InteractionObjectComponent>();
        return found && !part.GetAbove<loot::ResComponentMarker>() ? &found->Object() : nullptr;
    };
    const auto heap = [this](engine::SceneObject& part) {
        const auto* node = part.GetAbove<loot::ResComponentMarker>();
        return node && node->Tools.empty() && _pickUtil.HasRoomFor(*node) ? &node->Object() : nullptr;
    };
    const auto forTools = [](engine::SceneObject& part) {
        const auto* target = part.GetAbove<ToolTarget>();
        return target && target->ToolType() != items::ThingGroup::Ordinary ? &target->Object() : nullptr;
    };
    if (_aim.IsEnemyTarget()) return nullptr;  // he means him
    engine::SceneObject* thing = Look(things, ahead, under, single);
    if (!thing) thing = Station();
    const float glowing = thing || Look(things, faced, 0, single, far) ? ahead : inView;
    if (!thing) thing = Look(nodes, glowing, 0, heap);
    if (!thing)
        if (const auto* plant = _sight.Around<loot::ResComponentMarker>(nodes)) thing = &plant->Object();
    if (!thing) thing = Look(nodes, canFetch ? faced : ahead, 0, forTools);
    return thing ? thing : Look(things, glowing, 0, single);
}

engine::SceneObject* BeforeHim::Look(engine::Layers layers, float ahead, float under,
                                     const std::function<engine::SceneObject*(engine::SceneObject&)>& of,
                                     float reach) const {
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    engine::SceneObject* nearest = nullptr;
    float least = std::numeric_limits<float>::max();  // of what is wide, a side is within reach
    for (engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(place, reach), {.Mask = layers})) {
        engine::SceneObject* thing = of(each->Object());
        if (!thing) continue;
        const engine::Vector3 way = each->Bounds().Center - place;
        const float away = std::hypot(way.x, way.z);
        const bool isBefore = away < under || way.x * forward.x + way.z * forward.z > ahead * away;
        if (isBefore && away < least && _sight.Sees(*thing)) nearest = thing, least = away;
    }
    return nearest;
}

engine::SceneObject* BeforeHim::Station() const {
    constexpr float ahead = 0.95f;
    static const engine::Layers buildings{"BuildingInteraction"};
    if (app::SaveFlags::SandboxEnabled) return nullptr;
    const auto station = [this](engine::SceneObject& part) {
        const auto* building = part.GetAbove<building::IUiBuildingComponent>();
        if (!building || building->Type() != building::EBuildingType::Station)
            return static_cast<engine::SceneObject*>(nullptr);
        const engine::Vector3 way = part.Get<engine::Collider>()->Bounds().Center - _player.Position();
        return LooksAtOther(part, way.xz().Length()) ? nullptr : &part;
    };
    // What he would walk into comes before what he would pass.
    engine::SceneObject* faced = Look(buildings, ahead, 0, [&](engine::SceneObject& part) {
        return IsOnHisWay(*part.Get<engine::Collider>()) ? station(part) : nullptr;
    });
    return faced ? faced : Look(buildings, ahead, 0, station);
}
// At what stands before a station or portal, as a wall. The desk with the levers does, though it belongs to the burner.
bool BeforeHim::LooksAtOther(const engine::SceneObject& piece, float away) const {
    constexpr float close = 0.2f, flat = 0.7f, knees = -0.5f;  // below the middle of his body
    using enum building::EBuildingType;
    const auto* used = piece.GetAbove<building::IUiBuildingComponent>();
    if (!used || (used->Type() != Station && used->Type() != RecallPoint)) return false;
    const engine::Hit hit = _sight.CastHit(away - close, {"Default"});
    if (!hit || hit.Collider->Trigger()) return false;
    const engine::SceneObject& seen = *hit.Object();
    const bool isOwn = seen.GetAbove<building::IUiBuildingComponent>() == used;
    const bool isFloor = hit.OnTerrain() || hit.Point.y < _player.Position().y + knees;
    return isOwn ? seen.GetBelow<world::AbstractSwitcher>() != nullptr : hit.Normal.y < flat || !isFloor;
}

bool BeforeHim::IsOnHisWay(const engine::Collider& thing) const {
    const engine::Bounds box = thing.Bounds();
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    engine::Vector3 way = box.Center - place;
    way.y = 0;
    engine::Vector3 nearest = place + forward * engine::Dot(way, forward);
    nearest.y = box.Center.y;
    return box.Contains(nearest);
}

}  // namespace actions
