#include "game/actions/arms/ArmsDrawer.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/arms/HandsAnimator.h"
#include "game/actions/body/BodySignals.h"

namespace actions {

void ArmsDrawer::Inject(StealthEnable& stealthEnable) { stealthEnable.Listen(this, &ArmsDrawer::ShowSquat); }

void ArmsDrawer::Draw(const std::string&, engine::Callback<int> onCanSwitch) {
    onCanSwitch(static_cast<int>(TypeTools::Idle));
}
void ArmsDrawer::Disable() { IsAnimate = false; }
void ArmsDrawer::DisableCurrentObject() {}
void ArmsDrawer::ClearLast() {}

bool ArmsDrawer::Use(const std::string&, engine::Callback<> actionEnd, engine::Callback<> actionStart,
                     float timeForAttack, TypeArmsAnimation defineUse) {
    return UseCurrent(std::move(actionEnd), std::move(actionStart), timeForAttack, defineUse);
}
bool ArmsDrawer::UseCurrent(engine::Callback<> actionEnd, engine::Callback<> actionStart, float, TypeArmsAnimation) {
    actionStart();
    actionEnd();
    _onRoutineEndFallBack.Fire();
    return true;
}
bool ArmsDrawer::ShowPickUpAction(engine::Callback<> actionEnd) { return UseCurrent(std::move(actionEnd)); }
bool ArmsDrawer::TemporarilyDisable() { return true; }
void ArmsDrawer::ShowEmptyHandAttack() {}

void ArmsDrawer::SetReload(bool reloads) {
    if (_animator) _animator->SetReload(reloads);
}
void ArmsDrawer::ShowJump() {
    if (_animator) _animator->ShowJump();
}
void ArmsDrawer::ShowLand() {
    if (_animator) _animator->ShowLand();
}
void ArmsDrawer::ShowSquat(bool show) {
    if (_animator) _animator->ShowSquat(show);
}
void ArmsDrawer::ShowGetHit(float degrees) {
    if (_animator) _animator->ShowGetHit(degrees);
}
void ArmsDrawer::ShakeCamera() {
    if (_animator) _animator->ShakeCamera();
}
void ArmsDrawer::ShowDeath(bool isDead) {
    if (_animator) _animator->ShowDeath(isDead);
}

}  // namespace actions

COMPONENT(actions::ArmsDrawer)
