#include "game/player/levels/ExperienceStripSetter.h"

#include "engine/gui/Slider.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"

#include <algorithm>
#include <cmath>

namespace player {

void ExperienceStripSetter::Set(float share) {
    _deferredGoal.reset();
    _goalExp = share;
    if (share >= _currentExp) return;
    _deferredGoal = share;
    _goalExp = 1;
}

void ExperienceStripSetter::Update() {
    const float way = _goalExp - _currentExp;
    if (std::abs(way) < 1e-5f && !_deferredGoal) return;
    _currentExp += std::max(std::abs(way), 0.5f) * _speed * GetWorld().GetClock().Delta();
    if (_currentExp >= _goalExp) {
        _currentExp = _deferredGoal ? 0 : _goalExp;
        if (_deferredGoal) _goalExp = *_deferredGoal;
        _deferredGoal.reset();
    }
    expSlider->SetValue(_currentExp);
}

}  // namespace player

COMPONENT(player::ExperienceStripSetter)
