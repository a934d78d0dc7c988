#include "game/craft/window/OptionPicker.h"

#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"

#include <cmath>

namespace craft {

void UICheckColoredButton::Set(const OptionValue& option) {
    SetCheckImage(false);
    engine::Color face = option.IsEmpty ? _emptyColor : option.IconColor;
    face.a = 1;
    _image->SetColor(face);
    _line->SetActive(option.IsEmpty);
    _lock->SetActive(option.IsBlocked);
    if (_redMark) _redMark->SetActive(option.IsAttention);
}
void UICheckColoredButton::SetCheckImage(bool on) {
    _checkImage->SetActive(on);
    if (std::exchange(_isShowNow, on) != on)
        GetWorld().Get<engine::Tweens>().Scale(GetTransform(), on ? 1.25f : 1, 0.5f);
}
void UICheckColoredButton::Update() {
    if (!_isShowNow) return;
    _angle = std::fmod(_angle + _rotateSpeed * GetWorld().GetClock().Delta(), 360.f);
    for (auto& gear : _gearBack) gear->SetLocalEulerAngles({0, 0, _angle});
}

void OptionPicker::Set(const std::vector<OptionValue>& options) {
    Object().SetActive(!options.empty());
    for (std::size_t i = 0; i < _buttons.size(); ++i) {
        _buttons[i]->Object().SetActive(i < options.size());
        if (i < options.size()) _buttons[i]->Set(options[i]);
    }
}
void OptionPicker::SetCurrent(int index) {
    if (_currButton) _currButton->SetCheckImage(false);
    _currButton = index < static_cast<int>(_buttons.size()) ? _buttons[index] : nullptr;
    if (_currButton) _currButton->SetCheckImage(true);
}
void OptionPicker::Listen(engine::Callback<int> onClick) {
    for (std::size_t i = 0; i < _buttons.size(); ++i)
        _buttons[i]->Listen({this, [this, i, onClick] {
                                 SetCurrent(static_cast<int>(i));  // the press has shrunk it, also the chosen one
                                 onClick(static_cast<int>(i));
                             }});
}
void OptionPicker::Unlisten() {
    for (auto& button : _buttons) button->Unlisten();
}

}  // namespace craft

COMPONENT(craft::UICheckColoredButton)
COMPONENT(craft::OptionPicker)
