#pragma once
#include "engine/time/Value.h"
#include "game/items/backpack/IBackpack.h"
#include "game/items/backpack/UIInventoryInfoPanelNEW.h"
#include "game/ui/windows/WindowsController.h"

#include <optional>

namespace app {
class PlayerManager;
struct ItemsRefresh;
struct PlayerBackpackActivate;
}  // namespace app
namespace framework {
class LocalizationManager;
}
namespace menus {
class ChangeNamePopupManager;
}

namespace items {

class CellContainer;
class EquipmentSlots;
class PlayerBackpacksManager;
class PutInPlayerManager;
class SelectionManager;
struct PutFilterData;

class InventoryInfoManagerNEWTransitions final : public engine::Implements<> {
public:
    explicit InventoryInfoManagerNEWTransitions(ui::WindowsController& windows);
    ui::OpenSignal<> ChangeName;
};

struct InventoryInfoManagerNEWNeeds {
    using FromContainer = void;
    UIDragItem* _dragItem;
    InventoryInfoManagerNEWTransitions& _transitions;
    app::PlayerManager& _playerManager;
    SelectionManager& _selectionManager;
    EquipmentSlots& _equipmentSlots;
    PlayerBackpacksManager& _playerBackpacks;
    PutInPlayerManager& _putInPlayer;
    player::Player3dManager* _player3d;
    ui::HintStatusManager& _hints;
    framework::LocalizationManager& _localization;
    app::PlayerBackpackActivate& _playerBackpackActivate;
    app::ItemsRefresh& _itemsRefresh;
};

// The character sheet beside the backpack. It also decides what may be held and worn where, even while it is closed.
class InventoryInfoManagerNEW final : public engine::Extends<ui::PanelManager<UIInventoryInfoPanelNEW>, IBackpack>,
                                      InventoryInfoManagerNEWNeeds {
public:
    InventoryInfoManagerNEW(UIInventoryInfoPanelNEW* view, InventoryInfoManagerNEWNeeds needs);

    std::string Uid() const override { return "InventoryInfoNEW"; }
    const engine::Stream<>& OnDragToBelt() const { return _onDragToBelt; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void HighlightOnBelt(int index, bool on);
    void HighlightOnEquipment(int index, bool on);

private:
    bool Filter(const Cell* cell, int index, const CellContainer& container) const;
    bool PutFilter(const PutFilterData& drop);
    bool CheckBackpacks(const PutFilterData& drop);
    void OnPut(const PutFilterData& drop);
    void OnSlotClick(int index, IStorage& storage);
    void OnBeltDrag(int index, IStorage& storage);
    void OnItemsRefresh();
    void Refresh();

    engine::Stream<> _onDragToBelt;
    std::optional<std::string> _wornBackpack;  // as PlayerBackpackActivate told it last
    bool _isListen = false;
};

}  // namespace items
