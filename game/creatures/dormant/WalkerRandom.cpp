#include "game/creatures/dormant/WalkerRandom.h"

#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/body/Movement.h"
#include "game/actions/places/PointOnLayer.h"

namespace creatures {

void WalkerRandom::Initialize(INavigatorController& controller, float maxDistance, float interval) {
    _controller = &controller, _maxDistance = maxDistance, _timeInterval = interval;
}
void WalkerRandom::OnEnable() {
    const int first = _random->Int(0, static_cast<int>(_timeInterval));
    _walk = GetWorld().Get<engine::Later>().Every(this, first, _timeInterval, &WalkerRandom::NextPoint);
}
void WalkerRandom::NextPoint() {
    constexpr int tries = 10, height = 100;
    if (!_controller) return engine::LogWarning("WalkerRandom: nobody leads " + Object().Name());
    _controller->SetPoint(actions::PointOnLayer::RandomInCircle(
        *_random, *_physics, {"Default"}, GetTransform().Position(), _maxDistance, _minDistance, tries, height));
}

void Persecutor::OnEnable() {
    _run = GetWorld().Get<engine::Later>().Every(this, _reaction, _timeInterval, &Persecutor::Run);
}
void Persecutor::Run() {
    if (!_controller) return;
    const engine::Vector3 there = _player->Position(), way = there - GetTransform().Position();
    const float far = way.Length(), stop = _stopDistance * _stopDistance;
    if (far * far > stop) _controller->SetPoint(there - way * (stop / (far * far)));
}

}  // namespace creatures

COMPONENT(creatures::WalkerRandom)
COMPONENT(creatures::Persecutor)
