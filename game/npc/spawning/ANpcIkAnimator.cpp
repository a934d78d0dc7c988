/*
 * Turns orders to a body into animator parameters. Lasting states such as falling, climbing or
 * combat are set as values and stay until set again, while attack, tool switch and hit are fired
 * as one-time triggers. Only SetCombat decides something: which tool is in the hand.
 */
#include "game/npc/spawning/ANpcIkAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace npc {
namespace {

const engine::AnimatorId velX("VelX"), velY("VelY"), toolId("ToolID"), attack("Attack"), switchTool("SwitchTool"),
    death("Death"), falling("Falling"), getHit("GetHit"), climbingLadder("ClimbingLadder"), lookAtX("LookAtX"),
    height("Height"), combat("Combat");

}  // namespace

void ANpcIkAnimator::SetVelocity(float vX, float vZ) {
    _animator->Set(velX, vX);
    // "VelY" is the second axis of the movement plane, so it takes the speed ahead, vZ, and not a
    // vertical speed.
    _animator->Set(velY, vZ);
}
void ANpcIkAnimator::SetTool(int id) { _animator->Set(toolId, id); }
void ANpcIkAnimator::SetAttack() { _animator->Fire(attack); }
void ANpcIkAnimator::SetSwitchTool() { _animator->Fire(switchTool); }
void ANpcIkAnimator::SetDeath() { _animator->Set(death, true); }
void ANpcIkAnimator::Fall(bool value) { _animator->Set(falling, value); }
void ANpcIkAnimator::Damage() { _animator->Fire(getHit); }
void ANpcIkAnimator::ClimbingLadder(bool value) { _animator->Set(climbingLadder, value); }
void ANpcIkAnimator::SetVerticalLookAngle(float xAngle) { _animator->Set(lookAtX, xAngle); }
void ANpcIkAnimator::SetBodyHeight(float bodyHeight) { _animator->Set(height, bodyHeight); }

void ANpcIkAnimator::SetCombat(bool isCombat) {
    // With main tool 4 the hand gets 4 in combat and 0 out of it; with main tool 9, the rifle, it
    // gets 9 both times.
    SetTool(isCombat || _mainToolId == RIFLE_ID ? _mainToolId : 0);
    _animator->Set(combat, isCombat);
}

}  // namespace npc

COMPONENT(npc::ANpcIkAnimator)
