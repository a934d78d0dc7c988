#pragma once
// Repairs a broken thing beside the backpack, for a video or for what it costs.

#include "game/items/backpack/IBackpack.h"
#include "game/items/table/Ingredient.h"
#include "game/ui/windows/WindowsController.h"

#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace app {
struct RemoveItem;
}
namespace engine {
class Image;
}
namespace ui {
class UISimpleButton;
}

namespace items {

class PlayerBackpacksManager;
class SelectionManager;
class StackContainer;
class UIUpgradableResultSlot;
struct Cell;
struct TryRemoveItems;

class RepairManager final : public engine::Implements<> {
public:
    explicit RepairManager(ui::WindowsController& windows);
    void Open(Cell& cell);
    void Back() { _backpack.Fire("InventoryInfoNEW"); }
    Cell* RepairData() const { return _cell.Get(); }

private:
    ui::OpenSignal<std::string> _backpack;
    engine::Ref<Cell> _cell;
};

class RepairPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _icon, _slots, _forVideo, _forIngridients, _back)
    void Listen(engine::Callback<> onVideo, engine::Callback<> onIngridients, engine::Callback<> onBack);
    void Unlisten() override;
    void Set(const std::string& icon, const std::vector<Ingredient>& ingredients, const StackContainer& container);

private:
    engine::Ref<engine::Image> _icon;
    std::vector<engine::Ref<UIUpgradableResultSlot>> _slots;
    engine::Ref<ui::UISimpleButton> _forVideo, _forIngridients, _back;
};

struct RepairPanelManagerNeeds {
    using FromContainer = void;
    RepairManager& _repairManager;
    ads::AdvertiseShow& _advertiseShow;
    SelectionManager& _selectionManager;
    PlayerBackpacksManager& _playerBackpacks;
    TryRemoveItems& _tryRemoveItems;
    app::RemoveItem& _removeItem;
};

class RepairPanelManager final : public engine::Extends<ui::PanelManager<RepairPanelView>, IBackpack>,
                                 RepairPanelManagerNeeds {
public:
    RepairPanelManager(RepairPanelView* view, RepairPanelManagerNeeds needs)
        : Extends(view), RepairPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "Repair"; }
    void Listen() override;
    void Unlisten() override;

private:
    void RepairForVideo();
    void RepairForIngridients();
    void Repair();
    std::vector<Ingredient> _ingredients;  // still empty: no repair asks for any
};

}  // namespace items
