/*
 * Shows the prologue's blocks in order and calls the window's listener after the last. Each block
 * starts two timers on the real clock: the first brings up the skip button and arrow, the second
 * ends the block by itself. Tap, back key and timeout all go through OnSkip, which stops both
 * timers before the window moves on.
 */
#include "game/app/startup/PrologueWindow.h"

#include "engine/animation/Animator.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace app {

void PrologueBlock::Show(engine::Callback<> onSkip) {
    SkipAllow(false);
    _skipTimeShow = _allowSkipTimeShow2 = _clock->Real();
    _onSkip = std::move(onSkip);
}
void PrologueBlock::SkipAllow(bool allow) {
    _skipButton->Object().SetActive(allow);
    _arrow->SetActive(allow);
    _skipButton->Listen(this, &PrologueBlock::OnSkip);
}
void PrologueBlock::OnSkip() {
    _skipTimeShow = _allowSkipTimeShow2 = -1;
    _skipButton->Unlisten();
    _onSkip();
}

bool PrologueBlock::IsOver(double& timer, float seconds) const {
    // Started at 100 with 4 seconds, a timer answers true at the first check from 104 on, then
    // turns itself off.
    if (timer < 0 || _clock->Real() < timer + seconds) return false;
    timer = -1;
    return true;
}
void PrologueBlock::Update() {
    if (IsOver(_allowSkipTimeShow2, _beforeSkipTime)) SkipAllow(true);
    const bool canSkip = _arrow->Active() && _skipTimeShow >= 0;
    // The back key is taken only once skipping is allowed.
    if ((canSkip && GetWorld().Get<engine::BackKey>().Take()) || IsOver(_skipTimeShow, _showTimeBeforeAutomaticSkip))
        OnSkip();
}

void PrologueWindowView::Begin() {
    if (_animator) _animator->Object().SetActive(true);
    _index = 0;
    if (!_blocks.empty()) _blocks.front()->Show({this, &PrologueWindowView::OnEndShowBlock});
}
void PrologueWindowView::OnEndShowBlock() {
    if (++_index >= _blocks.size()) return _onEnd();
    _blocks[_index]->Show({this, &PrologueWindowView::OnEndShowBlock});
    if (_animator) _animator->Fire("switch");
}

}  // namespace app

COMPONENT(app::PrologueBlock)
COMPONENT(app::PrologueWindowView)
SERVICE(app::PrologueWindowManager)
