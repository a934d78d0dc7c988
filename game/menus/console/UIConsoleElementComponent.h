#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

#include <string>

namespace engine {
class Group;
class Image;
class Text;
}  // namespace engine

namespace menus {

// One line of the console: it appears, stays for a moment, and fades.
class UIConsoleElementComponent final : public engine::Component {
public:
    FIELDS(_icon, _background, _label, _canvas)
    bool IsFree() const { return !Object().Active(); }
    void Show(engine::Vector3 from, const std::string& icon, const std::string& background, const std::string& text,
              engine::Callback<> onHide);
    void Move(engine::Vector3 to);

private:
    void Hide();
    engine::Ref<engine::Image> _icon, _background;
    engine::Ref<engine::Text> _label;
    engine::Ref<engine::Group> _canvas;
    engine::Callback<> _onHide;
    engine::Tween _life, _way;
};

}  // namespace menus
