#include "game/player/hud/UIStatus.h"

#include "engine/core/Text.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ui/hints/HintStatusComponent.h"

#include <cmath>

namespace player {
namespace {

bool Same(float a, float b) { return std::abs(a - b) < 0.0005f; }

}  // namespace

void UIStatus::SetValue(float value, float max, bool isPlayerScreen) {
    const float share = max > 0 ? value / max : 0;  // a maximum comes a moment after the scene
    if (!Same(_bar->Value(), share)) _targetValue = share;

    const bool isAsked = isPlayerScreen && _myHint && _myHint->IShowNow;
    _valueRoot->SetActive(isAsked || share < 0.5f);
    if (_valueRoot->Active()) ShowNumbers(value, max, share < 0.25f ? _lowValueColor : engine::Color::White());
}

void UIStatus::ShowNumbers(float value, float max, engine::Color color) {
    _currentAmount->SetText(engine::ToText(value));
    _currentAmount->SetColor(color);
    _maxAmount->SetText(engine::ToText(max));
}

void UIStatus::Update() {
    if (_targetValue < 0) return;
    const float delta = GetWorld().GetClock().Delta();
    const bool rises = _targetValue > _bar->Value();
    if (!rises && _targetValue >= _ghostBar->Value()) return ClearDecayState();

    // One of the two bars is at the value at once, the other follows.
    engine::Slider& ahead = rises ? *_ghostBar : *_bar;
    engine::Slider& behind = rises ? *_bar : *_ghostBar;
    ahead.SetValue(_targetValue);
    if (_delayElapsed < _barDecayDelay) {
        _delayElapsed += delta;
        return;
    }
    const float step = GetDecayRate(behind.Value());
    behind.SetValue(behind.Value() + (rises ? step : -step));
    _decayElapsed += delta;
    if (Same(behind.Value(), _targetValue)) ClearDecayState();
}

void UIStatus::ClearDecayState() {
    _bar->SetValue(_targetValue);
    _ghostBar->SetValue(_targetValue);
    _delayElapsed = _decayElapsed = 0;
    _targetValue = -1;
}

// The last frames take it all: it never gets stuck before its goal.
float UIStatus::GetDecayRate(float current) const {
    const float way = std::abs(current - _targetValue);
    return std::min(way, way / std::max(_decayTime - _decayElapsed, 1.f));
}

}  // namespace player

COMPONENT(player::UIStatus)
