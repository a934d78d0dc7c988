/*
 * Declares a bag's view and the manager that drives it. The view holds the widgets and passes
 * calls on to them, while the manager decides what is shown, moves the things and remembers where
 * to return. Their shared thread is the storage of the selected bag, taken when the panel is
 * attached and used until the next time.
 */
#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/cells/AbstractDragCell.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace engine {
class Image;
}
namespace framework {
class LocalizationManager;
}
namespace ui {
class UISimpleButton;
class UISwitchButton;
}  // namespace ui

namespace items {

class BagsManager;
class InventoryFullHint;
class PlayerBackpacksManager;
class RareTextView;
class SelectionManager;
class UIDragContainerDisplay;

// Knows nothing of which bag is open or what may be moved: the storage, the header and the button
// states are handed to it.
class BagView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _container, _closeButton, _takeAllButton, _putAllButton, _name, _description,
                 _rarity, _icon, _inventoryFull)
    void Listen(engine::Callback<> onClose, engine::Callback<> onTake, engine::Callback<> onPut);
    void ContainerListen(const AbstractDragCell::Touch& onClick, const AbstractDragCell::Touch& onDrag,
                         UIDragItem* dragItem);
    void Unlisten() override;
    void ShowInventoryFull();
    void SetBag(IStorage& storage);
    void SetBagHeader(const std::string& name, const std::string& description, int rarity, const std::string& icon);
    // The flags set the states of the two buttons; the grid is redrawn either way.
    void Refresh(bool takeAll, bool putAll);

private:
    engine::Ref<UIDragContainerDisplay> _container;
    engine::Ref<ui::UISimpleButton> _closeButton;
    engine::Ref<ui::UISwitchButton> _takeAllButton, _putAllButton;
    engine::Ref<engine::Text> _name, _description;
    engine::Ref<RareTextView> _rarity;
    engine::Ref<engine::Image> _icon;
    engine::Ref<InventoryFullHint> _inventoryFull;
};

// Gathers what the manager needs from outside. As the manager inherits it, these members are used
// by their plain names and can already serve to build its own fields. The references are borrowed,
// so the services must outlive the manager.
struct BagWindowManagerNeeds {
    using FromContainer = void;
    UIDragItem* _dragItem;
    SelectionManager& _selectionManager;
    BagsManager& _bagsManager;
    PlayerBackpacksManager& _playerBackpacks;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
};

// What lies in a bag, beside the backpack. Closed, it leads back to the panel that stood there before.
class BagWindowManager final : public engine::Extends<ui::PanelManager<BagView>, IBackpack>, BagWindowManagerNeeds {
public:
    BagWindowManager(BagView* view, BagWindowManagerNeeds needs);
    std::string Uid() const override { return "Bag"; }
    void Open(Cell& bag);
    void OnRemoved(const IStorage& bag);  // which may be the one shown
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;

private:
    void Close();
    void Refresh();
    ui::OpenSignal<std::string> _backpack;
    // Never holds this panel's own uid, and is empty until Open stores one.
    std::string _prevPanel;
    // May be none after Attach, in which case Listen connects nothing.
    engine::Ref<IStorage> _storage;
    // True between a successful Listen and the next Unlisten; it guards both against running
    // twice.
    bool _isListen = false;
};

}  // namespace items
