/*
 * Covers the screen for _waitTime seconds, then hides the cover and runs the caller's action. The
 * input lock and the routine that calls Stop use the same span, so they end together. The variant
 * with a lock splits that span: Update fills a bar first, then a tween turns the lock.
 */
#include "game/app/startup/Opening.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"
#include "engine/time/Tween.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/creatures/noise/FillLine.h"

namespace app {

void Opening::Inject(LockInput& lockInput, ScreenStateChange& stateChange) {
    _lockInput = &lockInput;
    _stateChange = &stateChange;
}

void Opening::Run(engine::Callback<> action) {
    if (Object().Active() && _action) return;
    _stateChange->Fire(actions::ScreenState::Opening);
    Object().SetActive(true);
    ShowAnimation();
    _action = std::move(action);
    GetWorld().Get<engine::Routines>().Start(this, [this]() -> engine::Routine {
        _lockInput->Fire(_waitTime);
        co_await engine::Seconds(_waitTime);
        Stop();
    });
}
void Opening::Stop() {
    Object().SetActive(false);
    _action();
}

void OpeningWithLock::ShowAnimation() {
    // With the default times the bar gets 2 - 0.5 = 1.5 seconds, and the turn has the last half
    // second.
    _lineTime = _waitTime - _timeLockRotate;
    _startLineTime = _clock->Game();
    _isShowLine = true;
}
void OpeningWithLock::Update() {
    if (!_isShowLine) return;
    const float passed = static_cast<float>(_clock->Game() - _startLineTime);
    if (passed <= _lineTime) return _fillLine->Set(passed / _lineTime);
    _isShowLine = false;
    GetWorld().Get<engine::Tweens>().TurnLocalBy(*_lockTop, _angleLockRotate, _timeLockRotate).OnEnd(this, [this] {
        // Undoes the turn, so that the next run starts from the same angle.
        _lockTop->SetLocalEulerAngles({});
    });
}

}  // namespace app

COMPONENT(app::Opening)
COMPONENT(app::OpeningWithLock)
