/*
 * Doubles the radius of an enemy's path agent while its target is near, and sets it back
 * otherwise. It looks again every 0.75 s, and does nothing until Init has found an agent and been
 * given a target source.
 */
#include "game/enemies/bandits/IndependentEnemyChangerAgentRadius.h"

#include "engine/navigation/PathAgent.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IIndependentEnemyDefinedTarget.h"

namespace enemies {

void IndependentEnemyChangerAgentRadius::Init(const IIndependentEnemyDefinedTarget* definedTarget) {
    _definedTarget = definedTarget;
    _agent = Get<engine::PathAgent>();
    // Kept so that doubling starts from the same number each time: 0.5 becomes 1 and never 2.
    if (_agent) _baseRadius = _agent->Radius;
}

void IndependentEnemyChangerAgentRadius::Update() {
    const double now = GetWorld().GetClock().Game();
    if (!_definedTarget || !_agent || now < _nextTime) return;
    _nextTime = now + 0.75;
    // Without a target the enemy gets its own radius back.
    const creatures::IEnemyTarget* target = _definedTarget->CurrentTarget();
    const bool isNear =
        target && Distance(target->GetPosition().xz(), GetTransform().Position().xz()) <= _thickBecomeDistance;
    _agent->Radius = isNear ? _baseRadius * 2 : _baseRadius;
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyChangerAgentRadius)
