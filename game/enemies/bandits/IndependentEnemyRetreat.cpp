/*
 * Makes a shooting enemy ask for a retreat when its target is nearer than _retreatDistance.
 * LateUpdate first sets a time, then sends the request once that time has passed; whoever listens
 * decides about the state, which comes back through OnChangeState.
 */
#include "game/enemies/bandits/IndependentEnemyRetreat.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IIndependentEnemyDefinedTarget.h"

#include <utility>

namespace enemies {

void IndependentEnemyRetreat::Init(creatures::IEnemyModel& model) {
    // The model needs at least one weapon, as GetFirstWeapon throws without any.
    const creatures::EnemyWeaponEntity& weapon = model.Model()->GetFirstWeapon();
    _isLongRange = weapon.Type != actions::WeaponModelType::Melee;
    _attackTime = weapon.AttackTime;
    _definedTarget = Get<IIndependentEnemyDefinedTarget>();
}

void IndependentEnemyRetreat::LateUpdate() {
    if (!_isLongRange || _currentState == IndependentEnemyState::Dead ||
        _currentState == IndependentEnemyState::Retreat)
        return;
    const double now = GetWorld().GetClock().Game();
    if (const creatures::IEnemyTarget* target = _definedTarget ? _definedTarget->CurrentTarget() : nullptr) {
        constexpr float tooNear = 1.75f;
        const float distance = Distance(GetTransform().Position(), target->GetPosition());
        _wantRetreat = distance < _retreatDistance;
        // The time is set once and not moved while the target stays near. With an attack time of 1
        // s, a target at 5 metres gives 1.15 s, enough to finish an attack; one at 1.5 metres
        // gives 0.01 s.
        if (_wantRetreat && _timeRetreat == 0) _timeRetreat = now + (distance < tooNear ? 0.01 : _attackTime + 0.15);
    }
    if (!_wantRetreat || now <= _timeRetreat) return;
    // Cleared before the request, so that the next approach is timed anew.
    _timeRetreat = 0;
    _wantRetreat = false;
    _onChange(RequestToChangeBanditState::NeedToRetreat);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyRetreat)
