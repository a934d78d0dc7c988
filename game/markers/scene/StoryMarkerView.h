#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine
namespace ui {
class UISimpleButton;
}

namespace markers {

// A card on the screen, over a point of the world, that tells a piece of the story.
class StoryMarkerView final : public engine::Component {
public:
    FIELDS(_header, _body, _buttonText, _image, _button, _alpha)
    std::string LocalizationKey;
    engine::Ref<engine::Transform> Anchor;

    void SetText(const std::string& header, const std::string& body, const std::string& button);
    void SetIcon(const std::string& sprite);
    void ListenButton(engine::Callback<> onClick);
    float Show(bool on);  // fades, and answers how much of it is seen now

private:
    engine::Ref<engine::Text> _header, _body, _buttonText;
    engine::Ref<engine::Image> _image;
    engine::Ref<ui::UISimpleButton> _button;
    engine::Ref<engine::Group> _alpha;
    bool _isOn = false;
};

}  // namespace markers
