#include "game/menus/dormant/SceneHelpers.h"

#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/framework/utilities/ScreenShape.h"

#include <cmath>
#include <utility>

namespace menus {

void FoundationChanger::Update() {
    if (GetTransform().Position() != _position) Change();
}
void FoundationChanger::Change() {
    _position = GetTransform().Position();
    _bottom->SetActive(_position.y < 1);
}

void ScaleTo4x3::Awake() {
    if (framework::AspectRatioUtils::Aspect(GetWorld().Get<engine::Window>().Size()) == framework::AspectRatio::R4x3)
        GetTransform().SetLocalScale(engine::Vector3::One() * 0.88f);
}

void AnimationMoveCircle::Awake() { _start = GetTransform().Position(); }
void AnimationMoveCircle::Update() {
    const auto angle = static_cast<float>(GetWorld().GetClock().Game()) * _speed;
    GetTransform().SetPosition(_start - engine::Vector3{std::sin(angle), std::cos(angle), 0} * _radius);
}

void AnimationPersistentPlace::Awake() {
    _bonePosition = _trackingBone->Position();
    _boneOffset = GetTransform().Position() - _bonePosition;
}
void AnimationPersistentPlace::LateUpdate() {
    const engine::Vector3 bone = _trackingBone->Position(), moved = bone - std::exchange(_bonePosition, bone);
    GetTransform().SetPosition(bone + _boneOffset);
    GetTransform().SetLocalPosition(GetTransform().LocalPosition() - moved);
}

void Dolphin::Awake() {
    GetTransform().SetPosition({-7, Deep, -Distance});
    Swim(Distance);
}
void Dolphin::Swim(float to) {
    const engine::Vector3 from = GetTransform().Position();
    GetTransform().SetRotation(
        engine::Quaternion::Look(engine::Vector3{-7, Deep + 0.5f, 0} - from, engine::Vector3::Up()));
    _way = GetWorld().Get<engine::Tweens>().Move(GetTransform(), {-7, Deep, to}, Time).OnEnd(this, [this, to] {
        Swim(-to);
    });
}

}  // namespace menus

COMPONENT(menus::FoundationChanger)
COMPONENT(menus::ScaleTo4x3)
COMPONENT(menus::AnimationMoveCircle)
COMPONENT(menus::AnimationPersistentPlace)
COMPONENT(menus::Dolphin)
