/*
 * Carries out what the targets share, and what a blow does to each kind. A target announces itself
 * in Start, measures its speed while it lives, and ends once, keeping its last place for those who
 * still ask. Blows to the player and to animals are passed on as signals, while a bait counts them
 * itself.
 */
#include "game/creatures/targets/EnemyTargets.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/CharacteristicsManager.h"

#include <limits>

namespace creatures {

engine::Vector3 AbstractEnemyTarget::GetPosition() const {
    return _isDestroyed ? _lastPosition : GetTransform().Position();
}
engine::Quaternion AbstractEnemyTarget::GetRotation() const {
    return _isDestroyed ? _lastRotation : GetTransform().Rotation();
}
void AbstractEnemyTarget::Start() {
    if (_iWasBorn) _iWasBorn->Fire(*this);
}
void AbstractEnemyTarget::End() {
    // Death and OnDestroy may both lead here; the second call must neither tell the listeners
    // again nor overwrite the place.
    if (_isDestroyed) return;
    _lastPosition = GetTransform().Position(), _lastRotation = GetTransform().Rotation();
    // Set before the signal, so that listeners already see the target as destroyed and get the
    // saved place.
    _isDestroyed = true;
    if (!Object().Leaving()) _onDestroy.Fire(*this);
}
void AbstractEnemyTarget::ScoreSpeed() {
    // After the end _lastPosition holds the final place and must not change any more.
    if (_isDestroyed) return;
    const double now = GetWorld().GetClock().Game();
    if (now < _timeToCheck) return;
    const engine::Vector3 place = GetTransform().Position();
    // The first check has no earlier place to compare with and only notes one. Noted at 10 s and
    // found 3 metres away at 11 s, the target has speed 3.
    if (_timeToCheck > 0) _currentSpeed = Distance(_lastPosition, place);
    _lastPosition = place;
    _timeToCheck = now + 1;
}

void PlayerEnemyTarget::Inject(app::Damage& damage, app::DamageWithPosition& damageWithPosition,
                               enemies::EnemyEffectDamage& effectDamage, player::IHealth& health) {
    _effectDamage = &effectDamage;
    _damage = &damage, _damageWithPosition = &damageWithPosition, _health = &health;
}
// One below the bait, so that a bait wins over the player.
int PlayerEnemyTarget::Priority() const { return std::numeric_limits<int>::max() - 1; }
bool PlayerEnemyTarget::IsDamageable() const {
    // Health below 1 counts as dead. Without a health service the player can be hit.
    return !_health || (_health->GetCurrent() >= 1 && !player::CharacteristicsManager::IsImmortal);
}
void PlayerEnemyTarget::DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) {
    _damage->Fire(activeDamage, enemy, damage);
    // Only an active blow also tells where it came from.
    if (activeDamage) _damageWithPosition->Fire(enemy, damage, from);
}
void PlayerEnemyTarget::DoEffectDamage(const std::string& effect, const std::string& enemy) {
    _effectDamage->Fire(*this, effect, enemy);
}

void AnimalsEnemyTarget::DoDamage(int damage, const std::string&, engine::Vector3, bool) {
    _enemyDoesDamage->Fire(&Object(), static_cast<float>(damage));
}

void AnimalsEnemyTarget::OnChangeState(enemies::IndependentEnemyState state) {
    if (state == enemies::IndependentEnemyState::Dead) End();
}

int BaitEnemyTarget::Priority() const { return std::numeric_limits<int>::max(); }
void BaitEnemyTarget::DoDamage(int, const std::string&, engine::Vector3, bool) {
    // The strength of the blow is ignored: with 3 hit points the third blow destroys the bait,
    // whatever the damage.
    if (--_hp <= 0) Object().Destroy();
}

}  // namespace creatures

COMPONENT(creatures::PlayerEnemyTarget)
COMPONENT(creatures::AnimalsEnemyTarget)
COMPONENT(creatures::BotsGroup1EnemyTarget)
COMPONENT(creatures::BotsGroup2EnemyTarget)
COMPONENT(creatures::WayPointEnemyTarget)
COMPONENT(creatures::CustomWayPointEnemyTarget)
COMPONENT(creatures::BaitEnemyTarget)
