#include "game/world/dormant/OldScenery.h"

#include "engine/render/Camera.h"
#include "engine/render/Line.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "engine/time/Tween.h"

namespace world {

using engine::Vector3;

void PathView::LateUpdate() {
    const auto* line = Get<engine::Line>();
    const auto material = line ? line->SharedMaterial() : nullptr;
    if (material)
        material->SetTextureOffset("_MainTex", {static_cast<float>(-GetWorld().GetClock().Game()) * _speed, 0});
}

void PhoneCallSounds::Start() {
    constexpr double apart = 0.3;  // seconds
    int index = 0;
    for (engine::SpriteRenderer* sprite : Object().GetAllBelow<engine::SpriteRenderer>()) {
        sprite->SetAlpha(0);
        const float from = sprite->GetTransform().LocalPosition().x;
        GetWorld().Get<engine::Later>().In(this, apart * index++, [this, sprite, from] { Wave(*sprite, from); });
    }
}
void PhoneCallSounds::Wave(engine::SpriteRenderer& sprite, float from) const {
    constexpr float small = 0.3f, aside = 0.15f, way = 1.1f, growth = 0.95f, comes = 0.4f, goes = 0.6f;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    engine::Transform& place = sprite.GetTransform();
    const float side = _left ? 1.f : -1.f;
    sprite.SetColor(engine::Color::White().WithAlpha(0));
    place.SetLocalScale(Vector3::One() * (small * side));
    const Vector3 at = place.LocalPosition();
    place.SetLocalPosition({from, at.y, at.z});
    tweens.MoveLocal(place, engine::Axis::X, -aside * side, way).OnEnd(this, [this, &sprite, from] {
        Wave(sprite, from);
    });
    tweens.Scale(place, Vector3::One() * side, growth);
    tweens.Sequence(&sprite).Append(tweens.Fade(sprite, 1, comes)).Append(tweens.Fade(sprite, 0, goes));
}

void ScreenShotEnvironment::SetCameraSize(float halfHeight) const { _camera->SetHalfHeight(halfHeight); }
void ScreenShotEnvironment::SetTargetTexture(std::shared_ptr<engine::Texture> target) const {
    _camera->SetTarget(std::move(target));
}

void ColliderBarrierOld::Start() { Object().Destroy(); }

}  // namespace world

COMPONENT(world::PathView)
COMPONENT(world::PhoneCallSounds)
COMPONENT(world::ScreenShotEnvironment)
COMPONENT(world::ColliderBarrierOld)
