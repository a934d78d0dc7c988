#include "game/loot/effects/ShakeHitAnimator.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/actions/body/Movement.h"

namespace loot {

void ShakeHitAnimator::Awake() {
    if (_part) _rest = _part->GetTransform().LocalRotation();
}
void ShakeHitAnimator::Hit() {
    const auto* player = GetWorld().Find<actions::Movement>();
    if (!_part || !player) return;
    engine::Transform& part = _part->GetTransform();
    engine::Vector3 away = GetTransform().Position() - player->Position();
    away.y = 0;
    // About the axis that lies across his look, as the part's own parent sees it.
    const engine::Transform* holder = part.Parent();
    const engine::Vector3 axis = (holder ? holder->Rotation().Inverse() : engine::Quaternion()) *
                                 engine::Cross(engine::Vector3::Up(), away.Normalized());
    GetWorld().Get<engine::Tweens>().Number(this, 0, 1, 0.5f, [this, &part, axis](float share) {
        const float swing = std::sin(share * 3 * engine::Pi) * (1 - share);
        part.SetLocalRotation(engine::Quaternion::About(axis, _angle * swing) * _rest);
    });
}

}  // namespace loot

COMPONENT(loot::ShakeHitAnimator)
