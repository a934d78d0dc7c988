/*
 * Holds what an enemy does in each state. Enter prepares, Tick runs until a timer ends or a point
 * is reached, and ExitToNextState then calls Exit and asks the controller for the next step. The
 * objects serve all enemies, so anything that must last between ticks is kept in the enemy's
 * Model. Hiding and peeking share one way of moving and differ in the point, the height and the
 * direction they face.
 */
#include "game/gunfight/enemy/GunFightEnemyStates.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/gunfight/cover/CrossLineUtil.h"
#include "game/gunfight/cover/GunFightCover.h"
#include "game/player/health/DamageSignals.h"

namespace gunfight {
namespace {

using Type = EGunFightEnemyStateType;

// Differences up to 0.1 pass: 0.95 is good enough for 1. The remainder is made up when the move
// exits.
bool IsWrongBodyHeight(const GunFightEnemyModel& model, float required) {
    return std::abs(required - model.BodyHeight) > 0.1f;
}
// Sets the model and the figure together; changing one alone would let later height checks judge
// by a false value.
void SetHeight(GunFightEnemyController& enemy, float height) {
    enemy.Model.BodyHeight = height;
    if (enemy.View.Animator) enemy.View.Animator->SetBodyHeight(height);
}

void TurnTo(GunFightEnemyController& enemy, engine::Vector3 point, float seconds) {
    engine::Transform& body = enemy.View.Movement->GetTransform();
    const engine::Vector3 way = point - body.Position();
    // The height difference is dropped, so he turns without leaning. The angle is capped by time:
    // at 4 radians a second, a tick of 0.02 s turns him by at most 0.08.
    body.SetForward(
        engine::RotateTowards(body.Forward(), {way.x, 0, way.z}, enemy.View.Movement->RotationSpeed * seconds));
}

// Whether the end of his line, and his own place along it, lie ahead of the player.
bool IsInRange(const GunFightEnemyController& enemy) {
    const engine::Transform& player = enemy.Target.Transform();
    const GunFightEnemyTargetLineComponent& line = *enemy.View.TargetLine;
    const engine::Vector2 foot = CrossLineUtil::GetNormalCrossFromPointToLine(enemy.View.Movement->Position().xz(),
                                                                              line.StartPoint.xz(), line.EndPoint.xz());
    const engine::Vector2 ahead = player.Forward().xz(), from = player.Position().xz();
    // Only the signs matter, so nothing is normalized. With the player at z 0 facing along z, a
    // line ending at z 10 and the enemy beside z 3, both products are positive; once the player is
    // at z 4, the second is -1 and the enemy is out of range.
    return Dot(ahead, line.EndPoint.xz() - from) >= 0 && Dot(ahead, foot - from) > 0;
}

}  // namespace

void AGunFightEnemyControllerState::ExitToNextState(GunFightEnemyController& enemy) {
    // Exit comes first, since SetNextState enters the next state without leaving this one.
    Exit(enemy);
    enemy.SetNextState();
}
// True means that the enemy is already in the Disabled state, so the calling Tick must return at
// once and not go on to the next step. Without a target line he never gives up.
bool AGunFightEnemyControllerState::GivesUp(GunFightEnemyController& enemy) {
    if (!enemy.View.TargetLine || IsInRange(enemy)) return false;
    enemy.Disable();
    return true;
}

// Also runs from the controller's constructor, as the first state of all, and therefore copes with
// a missing animator or shooter.
void IdleGunFightEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    if (auto* animator = enemy.View.Animator.Get()) {
        if (enemy.View.Shooter) animator->SetMainToolId(enemy.View.Shooter->Current().ToolId());
        animator->SetCombat(false);
        animator->StopAiming();
        SetHeight(enemy, animator->StartBodyHeight());
    }
    enemy.EnableOutline(false);
}

void DeathGunFightEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    enemy.View.Animator->SetDeath();
    enemy.View.Animator->StopAiming();
    enemy.EnableOutline(false);
    // The body stays for 5 to 7 seconds. The callback holds the view and not the controller, which
    // the service may destroy in the meantime.
    _later.In(&enemy.View, _random.Float(5, 7), [view = &enemy.View] { view->Enable(false); });
}

void DisabledGunFightEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    if (enemy.View.Animator) enemy.View.Animator->StopAiming();
    enemy.EnableOutline(false);
}

void UnderCoverGunFightEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    // Set anew on each Enter, so a repeated step waits the full time again.
    enemy.Model.Timer = enemy.Model.DefaultValue.UnderCoverTime;
    enemy.View.Animator->SetCombat(false);
    enemy.EnableOutline(true);
}
void UnderCoverGunFightEnemyControllerState::Tick(GunFightEnemyController& enemy, float seconds) {
    if (GivesUp(enemy)) return;
    enemy.Model.Timer -= seconds;
    if (enemy.Model.Timer <= 0) ExitToNextState(enemy);
}

// --- The shot ---

void AttackGunFightEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    enemy.Model.Timer = enemy.Model.DefaultValue.AimTime;
    enemy.View.Animator->SetCombat(true);
    // Stands up at once, not gradually: the move before it has normally brought him to his height.
    SetHeight(enemy, 0);
    enemy.EnableOutline(true);
}
void AttackGunFightEnemyControllerState::Tick(GunFightEnemyController& enemy, float seconds) {
    if (GivesUp(enemy)) return;
    enemy.Model.Timer -= seconds;
    const engine::Vector3 target = enemy.Target.Transform().Position();
    TurnTo(enemy, target, seconds);
    // Told anew each tick, so the aim follows a player who moves.
    enemy.View.Animator->AimAt(target);
    if (enemy.Model.Timer <= 0) ExitToNextState(enemy);
}
// When the aiming time is over, ExitToNextState comes here and the shot goes off. The hit is
// decided by a roll; the effect only shows the outcome.
void AttackGunFightEnemyControllerState::Exit(GunFightEnemyController& enemy) {
    GunFightEnemyRangeWeaponComponent& weapon = enemy.View.Shooter->Current();
    const engine::Vector3 muzzle = weapon.FirePoint->Position();
    engine::Vector3 aim = enemy.Target.Transform().Position();
    enemy.View.Animator->StopAiming();
    // With something in between there is neither damage, effect nor sound, yet the step counts as
    // done.
    if (!Sees(muzzle, aim)) return;
    const GunFightEnemyValue& value = enemy.Model.DefaultValue;
    // A HitChance of 30 hits on rolls 1 to 30; 0 never hits, as the lowest roll is 1.
    if (_random.IntUpTo(1, 100) <= value.HitChance)
        _damage.Fire(value.Uid, value.Damage, enemy.View.Movement->Position());
    else
        aim += {_random.Share(), _random.Share(), _random.Share()};
    // Turned after a miss has shifted `aim`, and before the rotation is read, so the effect flies
    // where the roll sent it.
    weapon.FirePoint->LookAt(aim);
    _fx.Spawn("EnemyShot", muzzle, weapon.FirePoint->Rotation());
    weapon.Sound();
    enemy.View.Animator->SetAttack();
}
bool AttackGunFightEnemyControllerState::Sees(engine::Vector3 from, engine::Vector3 to) const {
    constexpr float range = 500;
    // The first thing on the ray decides: a wall before the player hides him. Triggers are left
    // out, or invisible zones would block the view. Nothing within range counts as not seen.
    const engine::Hit hit = _physics.Ray({from, (to - from).Normalized()},
                                         {.Length = range, .Mask = engine::Layers::All(), .Triggers = false});
    return hit && hit.Object()->Tag() == "Player";
}

// --- Moves ---

void AMoveToTargetEnemyControllerState::Enter(GunFightEnemyController& enemy) {
    GunFightCoverPoint& point = ChoosePoint(enemy);
    enemy.Model.TargetPoint = &point;
    // Clears the speed of the previous move, so he starts from rest.
    enemy.Model.Velocity = {};
    enemy.EnableOutline(true);
    // The combat pose is dropped only if he has to change his height on the way.
    if (IsWrongBodyHeight(enemy.Model, HeightAt(point))) enemy.View.Animator->SetCombat(false);
}
void AMoveToTargetEnemyControllerState::Tick(GunFightEnemyController& enemy, float seconds) {
    GunFightEnemyModel& model = enemy.Model;
    AGunFightEnemyMovement& movement = *enemy.View.Movement;
    GunFightEnemyAnimatorComponent& animator = *enemy.View.Animator;
    // Velocity is in metres a step, so time is turned into steps: 0.02 s at 30 steps a second is
    // 0.6 steps.
    const float steps = seconds * GunFightEnemyController::StepsASecond, height = HeightAt(*model.TargetPoint);
    Turn(enemy, seconds);
    if (IsWrongBodyHeight(model, height))
        SetHeight(enemy, engine::MoveTowards(model.BodyHeight, height, animator.CrouchSpeed() * steps));
    if (GivesUp(enemy)) return;

    const engine::Vector3 way = model.TargetPoint->Position() - movement.Position();
    // An Acceleration of 0.13 gives 0.13 metres a step after one second, which is 3.9 metres a
    // second.
    model.Velocity += way.Normalized() * (movement.Acceleration * seconds);
    const engine::Vector3 move = model.Velocity * steps;
    // Tested before moving, so he can't run past the point and swing back: with 0.05 m left and a
    // move of 0.078 m, the state ends.
    if (way.Length() <= move.Length()) {
        animator.SetVelocity(0, 0);
        return ExitToNextState(enemy);
    }
    movement.SetPosition(movement.Position() + move);
    constexpr float paceOfFigure = 3;  // what its legs are told for each metre a second
    // He faces the cover or the player and not his way, so the velocity is turned into his own
    // axes; the legs can then step sideways or backwards.
    const engine::Vector3 own = movement.GetTransform().DirectionToLocal(model.Velocity) *
                                (GunFightEnemyController::StepsASecond * paceOfFigure);
    animator.SetVelocity(own.x, own.z);
}
void AMoveToTargetEnemyControllerState::Exit(GunFightEnemyController& enemy) {
    // The way may end before the ducking does; this sets the exact height for the next state.
    SetHeight(enemy, HeightAt(*enemy.Model.TargetPoint));
    enemy.View.Animator->SetVelocity(0, 0);
}

GunFightCoverPoint& HideGunFightEnemyControllerState::ChoosePoint(GunFightEnemyController& enemy) {
    // The cover needs at least one hide point, as the pick is dereferenced unchecked.
    return *_random.Pick(enemy.View.Cover->HidePoints());
}
float HideGunFightEnemyControllerState::HeightAt(const GunFightCoverPoint& point) const { return point.BodyHeight(); }
void HideGunFightEnemyControllerState::Turn(GunFightEnemyController& enemy, float seconds) {
    TurnTo(enemy, enemy.View.Cover->Position(), seconds);
}

GunFightCoverPoint& PeekGunFightEnemyControllerState::ChoosePoint(GunFightEnemyController& enemy) {
    auto& points = enemy.Model.AttackPoints;
    if (points.empty()) points = enemy.View.Cover->AttackPoints();
    // The upper bound has to be exclusive, or the iterator could be end(). Three points are drawn
    // from 0 to 2, then 0 to 1, then 0, after which the list is filled again.
    const auto chosen = points.begin() + _random.Int(0, static_cast<int>(points.size()));
    // Taken before erase, which invalidates `chosen`. Only the model's copy of the list shrinks;
    // the cover keeps all its points.
    GunFightCoverPoint& point = **chosen;
    points.erase(chosen);
    return point;
}
void PeekGunFightEnemyControllerState::Turn(GunFightEnemyController& enemy, float seconds) {
    TurnTo(enemy, enemy.Target.Transform().Position(), seconds);
}

}  // namespace gunfight

SERVICE(gunfight::IdleGunFightEnemyControllerState)
SERVICE(gunfight::DeathGunFightEnemyControllerState)
SERVICE(gunfight::DisabledGunFightEnemyControllerState)
SERVICE(gunfight::UnderCoverGunFightEnemyControllerState)
SERVICE(gunfight::AttackGunFightEnemyControllerState)
SERVICE(gunfight::HideGunFightEnemyControllerState)
SERVICE(gunfight::PeekGunFightEnemyControllerState)
