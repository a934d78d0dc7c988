/*
 * Plays slides one after another and passes the end up a chain of callbacks. A slide reports its
 * end when its time runs out or its button is pressed; the sequence then sends it away and shows
 * the next, and after the last it tells the window's listener. Choose has to come before Listen,
 * because Listen and Begin work on the chosen sequence only.
 */
#include "game/app/startup/MotionSplash.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace app {

engine::SceneObject& MotionSplash::SwitchObject() const { return _switchObject ? *_switchObject : Object(); }

void MotionSplash::Listen(engine::Callback<> onShowEnd) {
    _onShowEnd = std::move(onShowEnd);
    _skipButton->Listen(this, &MotionSplash::OnShowEnd);
}
void MotionSplash::Unlisten() {
    _skipButton->Unlisten();
    _onShowEnd = {};
}
void MotionSplash::AllowSkip(bool allow) {
    _skipButton->SetIsBlocked(!allow);
    _arrow->SetActive(allow);
}
void MotionSplash::StopShow() { _showSequence.Cancel(); }

void MotionSplash::Appear() {
    StopShow();
    SwitchObject().SetActive(true);
    auto& tweens = GetWorld().Get<engine::Tweens>();
    engine::Tween show = tweens.Sequence(this);
    if (_canvasGroup)
        show.Append(tweens.Fade(*_canvasGroup, 1, _appearTime)).AppendCall(this, [this] { AllowSkip(true); });
    else
        AllowSkip(true);
    // The wait starts after the fade: with the default times a slide that nobody skips reports its
    // end after 0.5 + 4 = 4.5 seconds.
    _showSequence = show.Wait(_showTime).AppendCall(this, &MotionSplash::OnShowEnd);
}
void MotionSplash::OnShowEnd() {
    // The button is blocked before the callback, so a further tap during the fade-out does not
    // report the end again.
    AllowSkip(false);
    _onShowEnd();
}
void MotionSplash::Disappear(engine::Callback<> onEnd) {
    // After a skip the timed show is still waiting, and without this its last call would report
    // the end a second time.
    StopShow();
    _onEnd = std::move(onEnd);
    if (!_canvasGroup) return OnEnd();
    GetWorld().Get<engine::Tweens>().Fade(*_canvasGroup, 0, _disappearTime).OnEnd(this, [this] { OnEnd(); });
}
void MotionSplash::OnEnd() {
    // Without a cross-fade this callback switches the next slide on before the present one is
    // switched off.
    _onEnd();
    SwitchObject().SetActive(false);
}
void MotionSplash::Reset() {
    StopShow();
    if (_canvasGroup) _canvasGroup->SetAlpha(0);
    SwitchObject().SetActive(false);
    AllowSkip(false);
}

void MotionSplashSequence::Listen(engine::Callback<> onEnd) {
    _onEnd = std::move(onEnd);
    for (auto& splash : _splashes) splash->Listen({this, [this] { OnShowEnd(); }});
}
void MotionSplashSequence::Unlisten() {
    _onEnd = {};
    for (auto& splash : _splashes) splash->Unlisten();
}
void MotionSplashSequence::StartSequence() {
    // A second start is ignored while the sequence runs; End clears the flag, so it can be played
    // again.
    if (std::exchange(_isStarted, true)) return;
    _next = 0;
    for (auto& splash : _splashes) splash->Reset();
    ShowNext();
}

MotionSplash* MotionSplashSequence::Current() const {
    // With three slides, 1 gives the first and 3 the last; 0 before the start and 4 after the end
    // give null.
    return _next > 0 && _next <= _splashes.size() ? _splashes[_next - 1].Get() : nullptr;
}
void MotionSplashSequence::OnShowEnd() {
    if (MotionSplash* current = Current(); !current) {
        ShowNext();
    } else if (_crossFade) {
        // Nobody waits for this fade, since the next slide starts at the same time.
        current->Disappear({});
        ShowNext();
    } else {
        current->Disappear({this, &MotionSplashSequence::ShowNext});
    }
}
void MotionSplashSequence::ShowNext() {
    if (_next++ < _splashes.size())
        Current()->Appear();
    else
        End();
}
void MotionSplashSequence::End() {
    _isStarted = false;
    _onEnd();
}

void MotionSplashSequenceWithAnimator::OnShowEnd() {
    MotionSplashSequence::OnShowEnd();
    // Fires after the last slide too, when the base has already gone on.
    if (_animator) _animator->Fire(_switchTrigger);
}

void MotionSplashWindow::Choose(const std::string& uid) {
    // If two sequences share the name, the first wins. Without a match none is chosen, and Begin
    // reports the end at once.
    _sequence = nullptr;
    for (auto& sequence : _sequences)
        if (!_sequence && sequence->Uid() == uid) _sequence = sequence;
}
void MotionSplashWindow::Listen(engine::Callback<> onEnd) {
    _onEnd = std::move(onEnd);
    if (_sequence) _sequence->Listen(_onEnd);
}
void MotionSplashWindow::Unlisten() {
    if (_sequence) _sequence->Unlisten();
    _onEnd = {};
}
void MotionSplashWindow::Begin() {
    if (_sequence)
        _sequence->StartSequence();
    else
        _onEnd();
}

}  // namespace app

COMPONENT(app::MotionSplash)
COMPONENT(app::MotionSplashSequence)
COMPONENT(app::MotionSplashSequenceWithAnimator)
COMPONENT(app::MotionSplashWindow)
SERVICE(app::MotionSplashWindowManager)
