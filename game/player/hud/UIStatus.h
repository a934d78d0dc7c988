#pragma once
#include "engine/scene/Component.h"

namespace engine {
class SceneObject;
class Slider;
class Text;
}  // namespace engine
namespace ui {
class HintStatusComponent;
}

namespace player {

// One bar, and a paler one behind it that shows for a moment what was lost or gained. Numbers come below a half.
class UIStatus final : public engine::Component {
public:
    FIELDS(_uid, _valueRoot, _currentAmount, _maxAmount, _bar, _ghostBar, _lowValueColor, _myHint, _decayTime,
           _barDecayDelay)
    const std::string& Uid() const { return _uid; }
    void SetValue(float value, float max, bool isPlayerScreen);

private:
    void Update() override;
    void ClearDecayState();
    float GetDecayRate(float current) const;
    void ShowNumbers(float value, float max, engine::Color color);

    std::string _uid;  // "Health", or a status
    engine::Ref<engine::SceneObject> _valueRoot;
    engine::Ref<engine::Text> _currentAmount, _maxAmount;
    engine::Ref<engine::Slider> _bar, _ghostBar;
    engine::Color _lowValueColor;
    engine::Ref<ui::HintStatusComponent> _myHint;
    float _decayTime = 1, _barDecayDelay = 0.3f;
    float _delayElapsed = 0, _decayElapsed = 0;
    float _targetValue = -1;  // below 0: it rests
};

}  // namespace player
