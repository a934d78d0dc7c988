#include "game/enemies/bandits/UniversalBanditAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Reflexes.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/enemies/detection/IndependentEnemyAnimatorEventListener.h"

namespace enemies {
namespace {

// The controller counts in thirds of a metre a second, and its axes have changed places.
constexpr float pace = 3;
const engine::AnimatorId VelX("VelY"), VelY("VelX"), ToolIdKey("ToolID"), IsCombat("Combat");

}  // namespace

// --- He walks ---

void UniversalBanditAnimator::Move(bool /*isMove*/, float speed) {
    GetAnimator()->Set(VelX, speed * pace);
    if (speed != 0)
        _isIdle = false;
    else if (!_isAttackStance)
        IdleRandom(false);
}
void UniversalBanditAnimator::Strafe(float speed) { GetAnimator()->Set(VelY, speed * pace); }
void UniversalBanditAnimator::SetWary(bool isWary) { GetAnimator()->Set("Wary", isWary); }
void UniversalBanditAnimator::IdleRandom(bool enemyStop) {
    if (enemyStop || std::exchange(_isIdle, true)) return;
    GetAnimator()->Set("IdleVar", static_cast<float>(_random->Int(0, 4)));
    ShowAttackStance(false, false);
}

// --- He fights ---

void UniversalBanditAnimator::SetWeaponType(WeaponAnimationsCode code) {
    _currentWeapon = code;
    HoldTool();
}
void UniversalBanditAnimator::ShowAttackStance(bool isShow, bool /*isMelee*/) {
    if (isShow == GetAnimator()->Get<bool>(IsCombat)) return;
    _isAttackStance = isShow;
    HoldTool();
    GetAnimator()->Set(IsCombat, isShow);
}
// A rifle is carried in both hands, all others hang from one.
void UniversalBanditAnimator::HoldTool() {
    const bool isHeld = _isAttackStance || _currentWeapon == WeaponAnimationsCode::Rifle;
    GetAnimator()->Set(ToolIdKey, isHeld ? static_cast<int>(_currentWeapon) : 0);
}

void UniversalBanditAnimator::ShowAttack(bool /*isLongRange*/) {
    GetAnimator()->Fire("Attack");
    _timeBlockedGetHit = GetWorld().GetClock().Game() + 1;
}
void UniversalBanditAnimator::SetVerticalLookAngle(engine::Vector3 target) {
    if (!_aim) return;
    _aim->Position = target;
    if (target == engine::Vector3{}) return;
    const engine::Vector3 way = target - _aim->GetTransform().Position();
    GetAnimator()->Set("LookAtX", Angle(way, {way.x, 0, way.z}) + 15);
}

// A shot that misses goes past its target, near enough to be seen.
void UniversalBanditAnimator::ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) {
    const auto beside = [this, hit] { return hit ? 0 : _random->Float(0.25f, 0.5f); };
    const float x = beside(), y = beside(), z = beside();
    place.GetTransform().LookAt(target + engine::Vector3{x, y, z});
    _fxSpawner->Spawn("EnemyShot", place.GetTransform().Position(), place.GetTransform().Rotation());
}

// --- He is hit ---

void UniversalBanditAnimator::ShowHit() {
    if (GetWorld().GetClock().Game() >= _timeBlockedGetHit) GetAnimator()->Fire("GetHit");
}
void UniversalBanditAnimator::ShowKnockdown(int direction, engine::Callback<> onEnd) {
    GetAnimator()->Set("Falling Direction", direction);
    GetAnimator()->Set("Fall", true);
    GetEventListener()->OnFallEnd.First().Listen(this, [onEnd] { onEnd(); });
}
void UniversalBanditAnimator::ShowDeath(engine::Callback<> onEnd) {
    GetAnimator()->Set("DeathVar", static_cast<float>(_random->Int(0, 2)));
    GetAnimator()->Set("Death", true);
    AfterMotion(std::move(onEnd));
}

}  // namespace enemies

COMPONENT(enemies::UniversalBanditAnimator)
