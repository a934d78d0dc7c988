/*
 * Shows a scale as a bar and a number. Set jumps to a value, while Show only stores the target,
 * and Update then moves the bar towards it.
 */
#include "game/player/effects/EffectSliderView.h"

#include "engine/core/Text.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

#include <cmath>

namespace player {

// The width at this moment counts as full, and Draw takes its share of it.
void EffectSliderView::Awake() { _startSize = _slider->Size().x; }
void EffectSliderView::Set(float current, float max) {
    _current = _newCurrent = current, _numberMax = max;
    Draw();
}
void EffectSliderView::Update() {
    if (_numberMax == 0 || _current == _newCurrent) return;
    // At a speed of 20, going from 40 to 80 takes two seconds.
    _current = engine::MoveTowards(_current, _newCurrent, _changeSpeed * GetWorld().GetClock().Delta());
    Draw();
}
// Its fill moves; the number tells at once what a bandage has done, or he would use another.
void EffectSliderView::Draw() {
    const auto share = [this](float value) { return _numberMax == 0 ? 0 : value / _numberMax; };
    _slider->SetWidth(share(_current) * _startSize);
    // Below 30 percent the number turns red: 29 of 100 does, 30 of 100 does not.
    if (_textInfo)
        _textInfo->SetText(engine::Format(share(_newCurrent) < 0.3f ? "<color=#FD6969>{0}</color>/{1}" : "{0}/{1}",
                                          std::lround(_newCurrent), _numberMax));
}

}  // namespace player

COMPONENT(player::EffectSliderView)
