#include "game/world/recall/RecallPortalAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"

#include <utility>

namespace world {

static const engine::AnimatorId recall("Recall"), off("Off"), restart("Restart");

void RecallPortalAnimator::OnEnable() {
    if (_activateOnEnable) Appear();
}
void RecallPortalAnimator::Appear() {
    _onDisappear = {};
    _animator->Reset(off);
    _animator->Fire(recall);
}
void RecallPortalAnimator::DisappearFull(engine::Callback<> gone) {
    if (gone) _onDisappear = std::move(gone);
    _animator->Reset(recall);
    _animator->Fire(off);
}
void RecallPortalAnimator::DisappearFast(engine::Callback<> gone) {
    if (gone) _onDisappear = std::move(gone);
    _animator->Fire(restart);
    GetWorld().Get<engine::Later>().In(
        this, _disappearLength, [this] { std::exchange(_onDisappear, {})(); }, engine::Timing::Real);
}
void RecallPortalAnimator::OnDisappear() { std::exchange(_onDisappear, {})(); }
void RecallPortalAnimator::SetEnableDisableReset(bool on) { _animator->SetKeepState(!on); }

engine::Transform& RecallPortalAnimator::Root() const { return _root ? *_root : GetTransform(); }
engine::Vector3 RecallPortalAnimator::Position() const { return Root().Position(); }
void RecallPortalAnimator::Place(engine::Vector3 position, float turn) {
    Root().SetPosition(position);
    Root().SetEulerAngles({0, turn, 0});
}

}  // namespace world

COMPONENT(world::RecallPortalAnimator)
