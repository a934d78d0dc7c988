#pragma once
#include "game/ui/widgets/UISimpleButton.h"

#include <vector>

namespace craft {

// How the button of a variant looks.
struct OptionValue {
    bool IsBlocked = false;  // not studied
    engine::Color IconColor = engine::Color::White();
    bool IsEmpty = false;  // without a colour
    bool IsAttention = false;
};

class UICheckColoredButton final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _image, _line, _lock, _checkImage, _gearBack, _rotateSpeed, _redMark, _emptyColor)
    void Set(const OptionValue& option);
    void SetCheckImage(bool on);

private:
    void Update() override;
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::SceneObject> _line, _lock, _checkImage, _redMark;
    std::vector<engine::Ref<engine::Transform>> _gearBack;  // they turn behind the chosen one
    engine::Color _emptyColor = engine::Color::White();
    float _rotateSpeed = 30, _angle = 0;  // degrees a second
    bool _isShowNow = false;
};

// A button for each variant of a recipe.
class OptionPicker final : public engine::Component {
public:
    FIELDS(_buttons)
    void Set(const std::vector<OptionValue>& options);
    void SetCurrent(int index);
    void Listen(engine::Callback<int> onClick);
    void Unlisten();

private:
    std::vector<engine::Ref<UICheckColoredButton>> _buttons;
    engine::Ref<UICheckColoredButton> _currButton;
};

}  // namespace craft
