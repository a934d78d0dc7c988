#include "game/building/preview/GroundHelpers.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/PreviewRayCaster.h"
#include "game/building/preview/PreviewTrigger.h"
#include "game/stations/extractors/ExtractorEfficiencyManager.h"

#include <algorithm>

namespace building {

using engine::Collider, engine::Probe, engine::Vector3;

// --- On the land ---

float NewBuildHelperForExtend::GetTerrainHeight(Vector3 point) const {
    return _caster.GetTerrainHeight(_raft.Get().PointToWorld(point));
}
Vector3 NewBuildHelperForExtend::ToGrid(Vector3 hit) {
    constexpr float sunk = 0.05f;
    return {hit.x, GetTerrainHeight(hit) - sunk, hit.z};
}
bool NewBuildHelperForExtend::IsFlat(Vector3 position, Vector3 size) const {
    constexpr float step = 0.25f;
    const float height = GetTerrainHeight(position);
    for (const float x : {-0.5f, 0.f, 0.5f})
        for (const float z : {-0.5f, 0.f, 0.5f})
            if (std::abs(GetTerrainHeight(position + Vector3{x, 0, z} * size) - height) > step) return false;
    return true;
}
bool NewBuildHelperForExtend::CheckPlace(Vector3 position, Vector3 size) {
    if (!IsFlat(position, size)) return false;
    Vector3 at = _raft.Get().PointToWorld(position);
    at.y = GetTerrainHeight(position);
    return std::ranges::none_of(_physics.Overlap(Probe::Box(at, size)), [&](const Collider* other) {
        const std::string& tag = other->Object().Tag();
        if (tag == "DestroyIfNeed" || tag == "Sand") return false;
        return !other->Trigger() || (tag == "Water" && at.y <= other->GetTransform().Position().y);
    });
}

// --- On a foundation ---

static constexpr float Above = 0.12f;  // the foundation's top, over the piece's own place

void NewBuildHelperForExtractor::Init(PreviewTrigger& trigger) {
    INewBuildHelper::Init(trigger);
    trigger.AddExpectTag("Place");
}
void NewBuildHelperForExtractor::End() { _extractorEfficiencyManager.HideAll(); }
float NewBuildHelperForExtractor::Yaw() const { return _raft.Get().EulerAngles().y + _angle; }

// The highest land below the extractor carries it.
Vector3 NewBuildHelperForExtractor::ToGrid(Vector3 hit) {
    const auto reach = static_cast<float>(_settings.MaxDistanceForBuild);
    Vector3 top = _raft.Get().PointToWorld(hit);
    top.y = _caster.GetTerrainHeight(top);
    float height = top.y - 0.103f;
    top.y += Above + reach;
    for (const engine::Hit& under : _physics.SweepAll(Probe::Box(top, {_size.x, 0.02f, _size.z}, Yaw()), -Vector3::Up(),
                                                      {.Length = reach + _size.y}))
        if (under.OnTerrain()) height = std::max(height, under.Point.y);
    return {hit.x, height + 0.05f, hit.z};
}
bool NewBuildHelperForExtractor::CheckPlace(Vector3 position, Vector3 size) {
    static const int resources = engine::Layers::Number("ResOnIsland");
    Vector3 at = _raft.Get().PointToWorld(position);
    at.y = position.y;
    _extractorEfficiencyManager.Update(at);
    if (!_extractorEfficiencyManager.HasResources()) return false;
    const auto touched = [&](float height) {
        return _physics.Overlap(Probe::Box(at + Vector3::Up() * height, {size.x, 0.02f, size.z}, Yaw()));
    };
    return touched(Above - size.y).empty() && std::ranges::none_of(touched(Above), [](const Collider* other) {
               return other->Object().Tag() != "DestroyIfNeed" || other->Object().Layer() == resources;
           });
}

}  // namespace building
