/*
 * Shows and hides the blocks of the banners, each found by its type. Which banner may show, and
 * for how long, is decided by the caller; a type with no block is passed over without an error.
 */
#include "game/ui/alerts/AlertsWindow.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Objects.h"
#include "game/ui/widgets/ActionButtons.h"

namespace ui {

void AlertsBlock::Set(const std::string& text, std::shared_ptr<engine::Sprite> icon) {
    // The layout with an icon needs the sprite, its block and the image together; if one is
    // missing, the text goes to the layout without an icon.
    const bool hasIcon = icon && _blockWithIcon && _icon;
    framework::ObjectActivationHelpers::SetActive(_blockWithIcon.Get(), hasIcon);
    framework::ObjectActivationHelpers::SetActive(_blockWithoutIcon.Get(), !hasIcon);
    if (hasIcon) _icon->SetSprite(std::move(icon));
    if (auto& label = hasIcon ? _textsWithIcon : _textsWithoutIcon) label->SetText(text);
}
void AlertsBlock::Listen(const engine::Callback<>& click) {
    if (_button) _button->Listen(click);
}

AlertsBlock* AlertsWindow::Find(AlertTypes type) const {
    // The first block of a type is used; a second one of the same type would not be found.
    for (auto& block : _blocks)
        if (block && block->Type == type) return block.Get();
    return nullptr;
}
void AlertsWindow::Show(AlertTypes type, const std::string& text, std::shared_ptr<engine::Sprite> icon) {
    Object().SetActive(true);
    AlertsBlock* block = Find(type);
    if (!block) return;
    block->Set(text, std::move(icon));
    block->Object().SetActive(true);
}
void AlertsWindow::Hide(AlertTypes type) {
    if (AlertsBlock* block = Find(type)) block->Object().SetActive(false);
}
bool AlertsWindow::IsShown(AlertTypes type) const {
    const AlertsBlock* block = Find(type);
    return block && block->Object().ActiveInScene();
}
void AlertsWindow::Listen(const engine::Callback<>& click) {
    for (auto& block : _blocks)
        if (block) block->Listen(click);
}

}  // namespace ui

COMPONENT(ui::AlertsBlock)
COMPONENT(ui::AlertsWindow)
