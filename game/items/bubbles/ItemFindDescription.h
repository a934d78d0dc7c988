#pragma once
#include "engine/gui/Rectangle.h"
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

namespace items {

// Where a bubble's middle belongs: beyond the element, on the side that faces the middle of the screen, which is the
// origin; on the screen, and never across the element's own middle. All but the places are half sizes.
engine::Vector2 BesideOf(engine::Vector2 element, engine::Vector2 elementHalf, engine::Vector2 bubbleHalf,
                         engine::Vector2 screenHalf);

// The bubble. It stays for five seconds, whatever the game's time does.
class ItemFindDescription final : public engine::Component {
public:
    FIELDS(_title, _text, _icon, _make, _ok, _arrow, _canvasGroup)
    void Init(const std::string& title, const std::string& text, const std::string& icon, engine::Callback<> onMake);
    void Draw(const engine::Rectangle& element);  // once it has its size
    void Hide();

private:
    void Update() override;
    void TurnArrow(engine::Vector2 target, engine::Vector2 half);  // from the bubble's middle
    engine::Ref<engine::Text> _title, _text;
    engine::Ref<engine::Image> _icon;
    engine::Ref<ui::UISimpleButton> _make, _ok;
    engine::Ref<engine::Rectangle> _arrow;
    engine::Ref<engine::Group> _canvasGroup;
    engine::Ref<const engine::Rectangle> _element;
    double _activeTime = 0;
};

}  // namespace items
