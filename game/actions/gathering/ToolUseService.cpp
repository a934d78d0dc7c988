#include "game/actions/gathering/ToolUseService.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/items/storage/Cell.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/worldmap/map/IPickablePool.h"

#include <algorithm>
#include <cmath>
#include <tuple>

namespace actions {

// Whole nodes come first, then loot, then fragments; among equals the one that he looks at, else the nearest before
// him, else the nearest.
ToolTarget* ToolUseService::FindTarget(items::ThingGroup tool) const {
    const engine::Vector3 player = _movement.Position();
    const loot::AbstractResComponentMarker* seen = _crosshair.GetResComponent();
    const auto place = [](const ToolTarget* each) { return each->GetTransform().Position(); };
    std::vector<ToolTarget*> targets = _targets.GetTargets();
    std::erase_if(targets, [&](ToolTarget* each) {
        constexpr float otherLevel = 100;  // of the same place
        return each->ToolType() != tool || std::abs(place(each).y - player.y) >= otherLevel;
    });
    const auto best = std::ranges::min_element(targets, {}, [&](const ToolTarget* each) {
        const engine::Vector3 way = place(each) - player;
        const bool isOther = !seen || each->ResComponentMarker() != seen,
                   isBehind = engine::Dot(way, _movement.GetTransform().Forward()) < 0;
        return std::tuple(each->TargetType(), isOther, isBehind, way.SqrLength());
    });
    return best != targets.end() && (*best)->IsResource() ? *best : nullptr;
}

bool ToolUseService::Use(items::Cell& tool) {
    const items::ThingGroup kind = tool.Thing->Group;
    ToolTarget* target = FindTarget(kind);
    if (!target) return false;
    loot::ResComponentMarker& node = *target->ResComponentMarker();
    const bool hasRoom = _pickUtil.HasRoomFor(node);
    _blow.Cancel();
    _blow = _routines.Start(this, ShowBlow(&node));
    if (target->TargetType() == EToolTarget::Fragments)
        target->Object().SetActive(false);
    else
        _pickUtil.AddItem(node, target->TargetType() == EToolTarget::Source ? Yield(kind) : 1);
    if (hasRoom) tool.UseItem(_alertsShow);
    return hasRoom;
}
int ToolUseService::Yield(items::ThingGroup tool) const {
    using player::SkillEffectsManager, player::SkillEffectType;
    const auto skill = tool == items::ThingGroup::Axe ? SkillEffectType::Logger : SkillEffectType::PickOre;
    return SkillEffectsManager::IsSkillEffectInRandomRange(skill, _random) ? 2 : 1;
}

// Marks the node where he looks, or where his eyes would meet it. Between its branches chips fly as well.
engine::Routine ToolUseService::ShowBlow(engine::Ref<loot::ResComponentMarker> node) {
    if (Mark(*node, {})) co_return;
    co_await engine::FrameEnd();
    if (!node) co_return;
    engine::Vector3 point = ViewPoint(node->GetTransform().Position());
    if (const auto* solid = node->Object().GetBelow<engine::Collider>()) point = solid->Bounds().ClosestPoint(point);
    co_await engine::FrameEnd();
    if (node && !Mark(*node, point)) _pickUtil.ShowSpark(*node, point);
}
bool ToolUseService::Mark(loot::ResComponentMarker& node, std::optional<engine::Vector3> viewPoint) {
    const auto point = _pickUtil.TryShowDecals(node, viewPoint);
    if (point) _pickUtil.ShowSpark(node, *point);
    return point.has_value();
}
engine::Vector3 ToolUseService::ViewPoint(engine::Vector3 node) const {
    constexpr float upright = 90, least = 0.1f;
    const engine::Vector3 eyes = _movement.CameraPosition();
    float down = -_movement.PitchValue();
    if (std::abs(down - upright) < least) down -= 1;
    const float distance = (node - eyes).xz().Length();
    return {node.x, eyes.y - std::tan(down / engine::ToDegrees) * distance, node.z};
}

}  // namespace actions

SERVICE(actions::ToolUseService)
