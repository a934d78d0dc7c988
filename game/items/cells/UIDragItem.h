#pragma once
#include "engine/time/Tween.h"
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
    void Show() { Object().SetActive(true); }
    void Hide() { Object().SetActive(false); }
    void FlyBack(engine::Vector3 place);  // to where it was taken from

private:
    engine::Tween _flight;
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _amount;
};

}  // namespace items
