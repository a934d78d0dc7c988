#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Rectangle;
class Text;
}  // namespace engine

namespace player {

// A scale on the character sheet.
class EffectSliderView final : public engine::Component {
public:
    FIELDS(Uid, _changeSpeed, _slider, _textInfo)
    std::string Uid;  // of the scale it shows

    void Show(float current, float max) { _newCurrent = current, _numberMax = max; }  // it moves there
    void Set(float current, float max);                                               // at once

private:
    void Awake() override;
    void Update() override;
    void Draw();
    float _changeSpeed = 20;  // a second
    engine::Ref<engine::Rectangle> _slider;
    engine::Ref<engine::Text> _textInfo;
    float _startSize = 0, _current = 0, _newCurrent = 0, _numberMax = 0;
};

}  // namespace player
