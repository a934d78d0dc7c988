/*
 * Declares the window of the banners and the block that makes up one of them. The window holds the
 * blocks and finds them by Type; each block picks its own layout, with or without an icon.
 */
#pragma once
#include "game/ui/alerts/AlertData.h"
#include "game/ui/windows/Panels.h"

#include <memory>

namespace engine {
class Image;
class Text;
struct Sprite;
}  // namespace engine

namespace ui {

class UIButtonForMainScreenPanel;

// One banner: with an icon, or without.
class AlertsBlock final : public engine::Component {
public:
    FIELDS(Type, _blockWithIcon, _blockWithoutIcon, _textsWithIcon, _textsWithoutIcon, _icon, _button)
    void Set(const std::string& text, std::shared_ptr<engine::Sprite> icon);
    void Listen(const engine::Callback<>& click);
    // The key by which the window finds the block, so each block needs a type of its own.
    AlertTypes Type = AlertTypes::First;

private:
    // Set switches one of the two on and the other off.
    engine::Ref<engine::SceneObject> _blockWithIcon, _blockWithoutIcon;
    engine::Ref<engine::Text> _textsWithIcon, _textsWithoutIcon;
    engine::Ref<engine::Image> _icon;
    engine::Ref<UIButtonForMainScreenPanel> _button;
};

class AlertsWindow final : public AbstractPanel {
public:
    FIELDS_AFTER(AbstractPanel, _blocks)
    void Show(AlertTypes type, const std::string& text, std::shared_ptr<engine::Sprite> icon);
    void Hide(AlertTypes type);
    bool IsShown(AlertTypes type) const;
    void Listen(const engine::Callback<>& click);

private:
    AlertsBlock* Find(AlertTypes type) const;
    std::vector<engine::Ref<AlertsBlock>> _blocks;
};

}  // namespace ui
