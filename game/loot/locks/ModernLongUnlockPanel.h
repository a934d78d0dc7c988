#pragma once
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/windows/Panels.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace items {
class UIDragContainerDisplay;
}
namespace ui {
class UISimpleButton;
class UISwitchButton;
}  // namespace ui

namespace loot {

// Tells how much of a thing lies in the lock, and how much it wants.
class UICellForLock final : public items::AbstractDragCell {
public:
    FIELDS_AFTER(items::AbstractDragCell)
    void Set(items::Cell& cell) override;
    void ShowBlocked(bool) override {}
};

// The panel of a lock. What opens to a station shows what can be made there instead of words.
class ModernLongUnlockPanel : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _image, _header, _description, _products, _container, _openButton,
                 _openButtonInTutorial, _fillButton)
    void Set(items::IStorage& storage, const std::string& picture, const std::string& header,
             const std::string& description, const std::vector<std::string>& products);
    void Listen(const engine::Callback<>& open, engine::Callback<> fill, const items::AbstractDragCell::Touch& click,
                const items::AbstractDragCell::Touch& drop, items::UIDragItem* dragItem);
    void Unlisten() override;
    virtual void Refresh(bool isDone, bool canFill, const std::string& button);

protected:
    items::IStorage& Storage() const;
    const std::vector<engine::Ref<items::AbstractDragCell>>& Cells() const;

private:
    engine::Ref<engine::Image> _image;
    engine::Ref<engine::Text> _header, _description;
    std::vector<engine::Ref<engine::Image>> _products;  // as many as there is room for
    engine::Ref<items::UIDragContainerDisplay> _container;
    engine::Ref<ui::UISimpleButton> _openButton;            // offers to pay for what is missing
    engine::Ref<ui::UISwitchButton> _openButtonInTutorial;  // until that may be paid for
    engine::Ref<ui::UISwitchButton> _fillButton;
};

}  // namespace loot
