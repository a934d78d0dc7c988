#include "game/creatures/dormant/Mover.h"

#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/PlayerOutRaft.h"

namespace creatures {

using engine::Vector3;

float Pace::Measure(Vector3 at, float seconds) {
    const float way = _last ? Distance(*_last, at) : 0;
    _last = at;
    return seconds > 0 ? engine::Clamp01(way / seconds * 0.5f) : 0;
}

WaterAvoidance::WaterAvoidance(const engine::Transform& enemy, app::PlayerOutRaft& playerOutRaft) : _enemy(enemy) {
    playerOutRaft.Listen(this, [this](bool isOut) { _playerSwiming = isOut; });
}
bool WaterAvoidance::Check() const { return !_playerSwiming || _enemy.Position().y >= 0; }

void Mover::Initialize(IMoveController& controller, float speed) {
    _controller = &controller, _speed = speed;
    _locator = dynamic_cast<const ILocatorController*>(&controller);
    _waterAvoidance.emplace(GetTransform(), *_playerOutRaft);
}
void Mover::SetMotion(bool inMove) {
    if (inMove != std::exchange(_inMove, inMove)) _controller->SetInMove(inMove);
}
void Mover::SetPoint(Vector3 point) {
    SetMotion(!_waterAvoidanceOn || _waterAvoidance->Check());
    _point = point;
}
void Mover::SetPause(bool isPause) {
    _pause = isPause;
    if (isPause && _inMove) SetMotion(false);
}

void Mover::LateUpdate() {
    constexpr Vector3 fall{0, -9.8f, 0};
    if (!_controller) return;
    _controller->CheckMoveActity();
    engine::Character& body = *engine::Ref<engine::Character>(Get<engine::Character>());
    const float seconds = GetWorld().GetClock().Delta();
    if (_pause || !_inMove || !body.Enabled()) return void(body.Move(fall * seconds));

    const Vector3 at = GetTransform().Position(), way = _point - at;
    SetMotion(way.Length() >= _minDistance);
    if (!_inMove) return;
    const float speed = _locator && _locator->Locate() ? _speed * 2 : _speed;
    GetTransform().LookAt({_point.x, at.y, _point.z});
    body.Move((way.Normalized() * speed + fall) * seconds);
    _controller->SetSpeed(_pace.Measure(GetTransform().Position(), seconds));
}

}  // namespace creatures

COMPONENT(creatures::Mover)
