#include "game/actions/aim/Caster.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace actions {

engine::Hit Caster::CastHit(float distance, engine::Layers mask) const {
    const engine::Camera* camera = engine::Camera::Main(_physics.GetWorld());
    if (!camera) return {};
    const engine::Search search{.Length = distance, .Mask = mask};
    if (_looksBack) {
        const engine::Vector3 eyes = camera->GetTransform().Position();
        const engine::Hit hit = _physics.Ray({eyes, (_seen->Bounds().Center - eyes).Normalized()}, search);
        return hit.Collider == _seen ? hit : engine::Hit();
    }
    const engine::Hit hit = _physics.Ray(camera->RayThrough(camera->PictureSize() / 2), search);
    if (hit) _met = hit.Collider;
    return hit;
}

void Caster::Remember() { _seen = _met, _seenAt = _clock.Game(); }
bool Caster::LookBack(const std::function<bool()>& look) {
    if (!_seen || _clock.Game() > _seenAt + JustNow) return false;
    _looksBack = true;
    const bool isThere = look();
    _looksBack = false;
    return isThere;
}

bool Caster::Sees(const engine::SceneObject& thing) const {
    const engine::Camera* camera = engine::Camera::Main(_physics.GetWorld());
    const auto* body = thing.GetBelow<engine::Collider>();
    if (!camera || !body) return true;
    const engine::Bounds box = body->Bounds();
    const engine::Vector3 eyes = camera->GetTransform().Position(), up = engine::Vector3::Up() * (box.Size.y / 2);
    const engine::Vector3 aside = engine::Cross(up, box.Center - eyes).Normalized() * (box.Size.x / 3);
    return std::ranges::any_of(std::initializer_list{up, aside, -aside}, [&](engine::Vector3 part) {
        const engine::Vector3 way = box.Center + part - eyes;
        const engine::Hit hit =
            _physics.Ray({eyes, way.Normalized()}, {.Length = way.Length(), .Mask = {"Default"}, .Triggers = false});
        return !hit || hit.Collider.Get() == body || hit.OnTerrain();  // what has sunk into the sand can be dug out
    });
}

}  // namespace actions

SERVICE(actions::Caster)
