#include "game/actions/arms/HandsAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"

namespace actions {

void HandsAnimator::Awake() { _animator = &Object().GetOrAdd<engine::Animator>(); }

bool HandsAnimator::PlayIdle(TypeTools pose, engine::Callback<> onSwitch, const std::string& uid) {
    if (pose == TypeTools::Idle && _current == TypeTools::Idle) {
        _onSwitch = {};  // what was to come up isn't wanted any more
        return false;
    }
    _current = pose;
    _animator->Set("Hook", false);
    _animator->Set("Tool", pose);
    if (pose == _last && uid == _lastUid) {
        _onSwitch = {};  // the caller shows it at once; a climb may have cut the change short
        return false;
    }
    _last = pose, _lastUid = uid;
    _onSwitch = std::move(onSwitch);
    _animator->Fire("Swithing");
    return true;
}
void HandsAnimator::PlayUse(TypeArmsAnimation animation, float speed) {
    constexpr int shakes = 6;
    _animator->Set("UseSpeed", speed);
    _animator->Play("New State", shakes);
    if (animation == TypeArmsAnimation::HookDrop)
        _animator->Set("Hook", true);
    else
        _animator->Fire(engine::ToText(animation));
}
void HandsAnimator::ShowEmptyHandAttack() {
    _onSwitch = {};
    _animator->Set("UseSpeed", 1);
    _animator->Set("Tool", TypeTools::Idle);
    _animator->Fire("Swithing");
    _animator->Fire("Attack");
}
bool HandsAnimator::IsDrawing() const {
    static const engine::AnimatorId change("change");
    return _animator && _animator->Running() && (_onSwitch || _animator->State().HasTag(change));
}
void HandsAnimator::Switch() { std::exchange(_onSwitch, {})(); }
void HandsAnimator::Reset() { _last = _current = TypeTools::Idle, _lastUid.clear(); }

void HandsAnimator::SetReload(bool reloads) { _animator->Set("Reload", reloads); }
void HandsAnimator::SetReading(bool reads) { _animator->Set("Reading", reads); }
void HandsAnimator::ShowSquat(bool show) { _animator->Set("Crouch", show); }
void HandsAnimator::SetWalk(bool walks) { _animator->Set("Walk", walks); }
void HandsAnimator::SetWalkDir(float degrees) { _animator->Set("WalkDir", degrees); }
void HandsAnimator::ShowJump() { _animator->Fire("Jump"); }
void HandsAnimator::ShowLand() { _animator->Fire("Land"); }
void HandsAnimator::ShowGetHit(float degrees) {
    _animator->Set("GetHitDir", degrees);
    _animator->Fire("GetHit");
}
void HandsAnimator::ShakeCamera() { _animator->Fire("ShakeCamera"); }
void HandsAnimator::ShowDeath(bool isDead) { _animator->Set("DeathOnGround", isDead); }

}  // namespace actions

COMPONENT(actions::HandsAnimator)
