#include "game/creatures/dormant/BaseDamageableView.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"

namespace creatures {

void BaseDamageableView::RestoreHP(float timeForRestoreToFull, engine::Callback<bool> restore) {
    _startTimeRestoreHP = GetWorld().GetClock().Game();
    _timeForRestoreHP = _startTimeRestoreHP + timeForRestoreToFull;
    _restoreHP = std::move(restore);
}
void BaseDamageableView::LateUpdate() {
    const double now = GetWorld().GetClock().Game();
    if (_timeForRestoreHP == 0 || now < _startTimeRestoreHP + 1) return;
    _startTimeRestoreHP = now;
    const bool isFull = now >= _timeForRestoreHP;
    if (isFull) _timeForRestoreHP = 0;
    _restoreHP(isFull);
}
void BaseDamageableView::StartDieAnimation(const std::string& uid, float delay, engine::Callback<> endAnimation) {
    if (auto* animator = Get<engine::Animator>()) animator->Fire(uid);
    GetWorld().Get<engine::Later>().In(this, delay, [endAnimation = std::move(endAnimation)] { endAnimation(); });
}

}  // namespace creatures

COMPONENT(creatures::BaseDamageableView)
