/*
 * Moves people through poses by animator parameters. While nobody talks to him, a person with
 * _switchPose changes pose on a timer; StartDialog stops the timer and leaves poses to its caller
 * until StopDialog. TraderAnimatorHelper instead picks one idle variant and keeps it.
 */
#include "game/npc/spawning/NpcIkAnimatorComponent.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/npc/spawning/TraderAnimatorHelper.h"

namespace npc {
namespace {

const engine::AnimatorId dialog("Dialog"), switchDialogPose("SwitchDialogPose"), dialogPoseIdx("DialogPoseIdx"),
    talk("Talk"), idleVar("IdleVar");

}  // namespace

void NpcIkAnimatorComponent::OnEnable() { _animator->Set(dialog, _switchPose || _isInDialog); }
void NpcIkAnimatorComponent::Update() {
    const double now = GetWorld().GetClock().Real();
    // At first _nextPoseTime is 0, so the first pose comes at once. With 15 seconds a change at
    // 100 sets 115, and the next comes just after that.
    if (!_switchPose || _isInDialog || now <= _nextPoseTime) return;
    SwitchPose(_random->Int(0, _posesAmount));
    _nextPoseTime = now + _poseTime;
}

void NpcIkAnimatorComponent::StartDialog(int pose) {
    _isInDialog = true;
    _animator->Set(dialog, true);
    SwitchPose(pose);
}
void NpcIkAnimatorComponent::StopDialog() {
    _isInDialog = false;
    _animator->Set(dialog, _switchPose);
    // A trigger fired but not yet used would otherwise play after the dialog is over.
    _animator->Reset(switchDialogPose);
    _animator->Reset(talk);
}
void NpcIkAnimatorComponent::Talk() { _animator->Fire(talk); }
void NpcIkAnimatorComponent::SwitchPose(int pose) {
    _animator->Fire(switchDialogPose);
    _animator->Set(dialogPoseIdx, pose);
}

void TraderAnimatorHelper::OnEnable() {
    // Zero means not drawn yet, which is why the draw starts at 1; enabling him again keeps the
    // same variant.
    if (!_currentPose) _currentPose = _random->IntUpTo(1, _posesAmnt);
    _animator->Set(idleVar, _currentPose);
}

}  // namespace npc

COMPONENT(npc::NpcIkAnimatorComponent)
COMPONENT(npc::TraderAnimatorHelper)
