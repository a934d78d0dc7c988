/*
 * Turns the camera's line of sight into places for a piece. On the raft no collider is asked: the
 * ray is cut with the horizontal plane of a storey. Under another build key physics finds the
 * ground in the world's frame, and Cast brings the hit into the raft's. The test of what he sees
 * also works in the raft's frame and goes over to the world's for its rays. Without a camera there
 * is no point, and the share in view is 0.
 */
#include "game/building/preview/PreviewRayCaster.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Scenes.h"
#include "game/actions/body/Movement.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/pieces/NewBuildSettings.h"

#include <algorithm>
#include <cmath>

namespace building {

using engine::Vector3;

std::optional<engine::Ray> PreviewRayCaster::Look() {
    if (!_camera) _camera = _scenes.GetWorld().FindTagged("MainCamera");
    if (!_camera) return std::nullopt;
    return engine::Ray{_camera->GetTransform().Position(), _camera->GetTransform().Forward()};
}

std::optional<Vector3> PreviewRayCaster::Cast() {
    const engine::Transform& raft = _transformBinding.Get();
    if (ExtendBuildManager::BuildKey != NewBuildKey::Raft_Island) {
        const std::optional<Vector3> ground = CastExtendToGlobal();
        return ground ? std::optional(raft.PointToLocal(*ground)) : std::nullopt;
    }
    const std::optional<engine::Ray> look = Look();
    if (!look) return std::nullopt;
    const Vector3 eye = raft.PointToLocal(look->Origin), ahead = raft.DirectionToLocal(look->Direction);
    if (std::abs(ahead.y) < 1e-5f) return std::nullopt;
    // With a Height of 3 and the eye at 1.7, a look down takes storey 0 and a look up storey 1. If
    // it falls by 0.5 per unit of length, the distance is (0 - 1.7) / -0.5 = 3.4.
    const float storey = std::floor(eye.y / _settings.Height) + (ahead.y > 0 ? 1.f : 0.f);
    const float distance = (storey * _settings.Height - eye.y) / ahead.y;
    if (distance <= 0) return std::nullopt;
    Vector3 hit = eye + ahead * distance;
    // Set anew, since rounding could leave it a hair below the plane, on the storey beneath.
    hit.y = storey * _settings.Height;
    return hit;
}

Vector3 PreviewRayCaster::Floor(Vector3 position, Vector3 size) const {
    // The small addition keeps a height just under a storey's plane on that storey: 2.9999 of 3
    // gives 1, not 0.
    const float storey = std::floor(position.y / _settings.Height + 0.001f);
    return {std::nearbyint(position.x / size.x) * size.x, storey * _settings.Height,
            std::nearbyint(position.z / size.z) * size.z};
}
Vector3 PreviewRayCaster::GetPlayerPosition() const { return _player->LocalPosition(); }
float PreviewRayCaster::Heading() const {
    const Vector3 ahead = Raft().DirectionToLocal(_player->CameraForward());
    return std::atan2(ahead.x, ahead.z) * engine::ToDegrees;
}
const engine::Transform& PreviewRayCaster::Raft() const { return _transformBinding.Get(); }

bool PreviewRayCaster::IsInPlainView(Vector3 place, Vector3 size, float share) {
    constexpr float nearest = 1.1f, farthest = 7, margin = 0.4f;
    const Vector3 way = place - GetPlayerPosition();
    const float away = std::hypot(way.x, way.z), half = std::max(size.x, size.z) / 2;
    // A piece 2 wide may be as near as min(1.1, 1.4) = 1.1, one 0.5 wide as near as 0.65. The rays
    // come last, so a place at the wrong distance costs none.
    return away >= std::min(nearest, half + margin) && away <= farthest && ShareInView(place, size) >= share;
}
float PreviewRayCaster::ShareInView(Vector3 place, Vector3 size) {
    const std::optional<engine::Ray> look = Look();
    if (!look) return 0;
    static const engine::Layers himself{"Player", "UI", "Marker"};
    const float half = std::max(size.x, size.z) / 2;
    const Vector3 way = place - Raft().PointToLocal(look->Origin), middle = Vector3::Up() * (size.y / 2),
                  aside = Vector3{-way.z, 0, way.x}.Normalized() * (0.7f * half);
    const std::initializer_list<Vector3> parts{Vector3::Up() * 0.05f, middle, middle + aside, middle - aside};
    const auto seen = std::ranges::count_if(parts, [&](Vector3 part) {
        const Vector3 to = Raft().PointToWorld(place + part) - look->Origin;
        // The ray stops short by half the width and 0.1, so that what touches the spot itself
        // doesn't hide it. At 4 away with a half of 1 it runs 2.9.
        const float length = to.Length() - half - 0.1f;
        return length <= 0 ||
               !_physics.Ray({look->Origin, to.Normalized()},
                             {.Length = length, .Mask = engine::Layers::Default() - himself, .Triggers = false});
    });
    return static_cast<float>(seen) / parts.size();
}

// The land itself comes before sand that lies on it. Who looks over both means the farthest that he can reach.
std::optional<Vector3> PreviewRayCaster::CastExtendToGlobal() {
    const std::optional<engine::Ray> look = Look();
    if (!look) return std::nullopt;
    const auto reach = static_cast<float>(_settings.MaxDistanceForBuild);
    const auto hits = _physics.RayAll(*look, {.Length = reach});
    auto found = std::ranges::find_if(hits, &engine::Hit::OnTerrain);
    if (found == hits.end())
        found = std::ranges::find_if(hits, [](const engine::Hit& hit) { return hit.Object()->Tag() == "Sand"; });
    return found == hits.end() ? Land(look->Origin + look->Direction * reach) : std::optional(found->Point);
}

std::optional<Vector3> PreviewRayCaster::Land(Vector3 point) const {
    constexpr float highest = 300;
    // Runs down from 300 to -300, whatever the point's own height, and passes over hits that
    // aren't terrain.
    const auto hits = _physics.RayAll({{point.x, highest, point.z}, -Vector3::Up()}, {.Length = 2 * highest});
    const auto land = std::ranges::find_if(hits, &engine::Hit::OnTerrain);
    return land == hits.end() ? std::nullopt : std::optional(land->Point);
}
float PreviewRayCaster::GetTerrainHeight(Vector3 point) const { return Land(point).value_or(point).y; }

}  // namespace building

SERVICE(building::PreviewRayCaster)
