#include "game/npc/dialogs/RunningTextView.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace npc {

void RunningTextView::Set(const std::string& text, engine::Callback<> onEnd) {
    _text->SetText(text);
    _text->SetShownCharacters(0);
    _onEnd = std::move(onEnd);
    _step = 1;
    _untilNextLetter = _pauseBetweenLetters;
    if (!_endRunningButton) return;
    _endRunningButton->Object().SetActive(true);
    _endRunningButton->Listen(this, &RunningTextView::End);
}

void RunningTextView::Clear() {
    if (_endRunningButton) _endRunningButton->Object().SetActive(false);
    if (_text->ShownCharacters() < 0) _text->SetShownCharacters(_text->CharacterCount());
    _step = -1;
    _untilNextLetter = _pauseBetweenLetters;
}

void RunningTextView::Update() {
    _untilNextLetter -= GetWorld().GetClock().Delta();
    for (; _step && _untilNextLetter <= 0; _untilNextLetter += _pauseBetweenLetters) {
        const int shown = _text->ShownCharacters() + _step;
        if (_step > 0 && shown >= _text->CharacterCount()) return End();
        _text->SetShownCharacters(std::max(0, shown));
        if (shown > 0) continue;
        _text->SetText("");
        _step = 0;
    }
}

void RunningTextView::End() {
    if (_step <= 0) return;
    if (_endRunningButton) _endRunningButton->Object().SetActive(false);
    _step = 0;
    _text->SetShownCharacters(-1);
    std::exchange(_onEnd, {})();
}

}  // namespace npc

COMPONENT(npc::RunningTextView)
