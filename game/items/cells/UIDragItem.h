#pragma once
#include "game/ui/windows/Panels.h"

namespace engine {
class Image;
class Text;
}  // namespace engine

namespace items {

// What a finger carries from cell to cell: one picture for all windows.
class UIDragItem final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _icon, _amount)
    void SetItem(const std::string& sprite, const std::string& amount);  // no sprite: nothing shows
    void SetPosition(engine::Vector2 pixel);
    void Show() { SetShown(true); }
    void Hide() { SetShown(false); }

private:
    void Start() override { Hide(); }
    void SetShown(bool shown);
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _amount;
};

}  // namespace items
