#include "game/loot/effects/FallsOver.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/actions/body/Movement.h"

namespace loot {

void FallsOver::Awake() {
    constexpr float seconds = 1.1f, angle = 86;
    for (engine::Collider* each : Object().GetAllBelow<engine::Collider>()) each->SetEnabled(false);
    const auto* player = GetWorld().Find<actions::Movement>();
    engine::Vector3 away = GetTransform().Position() - (player ? player->Position() : engine::Vector3());
    away.y = 0;
    const engine::Vector3 axis = engine::Cross(engine::Vector3::Up(), away.Normalized());
    GetWorld()
        .Get<engine::Tweens>()
        .Turn(GetTransform(), engine::Quaternion::About(axis, angle) * GetTransform().Rotation(), seconds)
        .SetEase(engine::Ease::InCubic)
        .OnEnd(this, [this] {
            if (auto* dust = Object().GetBelow<engine::Particles>()) dust->Play();
        });
}

}  // namespace loot

COMPONENT(loot::FallsOver)
