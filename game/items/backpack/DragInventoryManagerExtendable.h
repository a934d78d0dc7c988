#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/backpack/UIInventoryPanelWithPlayerBackpacks.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct Consume;
struct InventoryNext;
struct ItemsRefresh;
struct LowStatusSignal;
struct StatisticsAdd;
}  // namespace app
namespace money {
struct ICoins;
}
namespace player {
class EffectsData;
}

namespace items {

class ActionWithItemsManager;
class ContainersFactory;
class ExtendableBackpackSettings;
class PlayerBackpacksManager;
class SelectionManager;
class VideoOrDublonsExtendedManager;

struct DragInventoryManagerExtendableNeeds {
    using FromContainer = void;
    UIDragItem* _dragItem;
    SelectionManager& _selectionManager;
    ActionWithItemsManager& _actions;
    ExtendableBackpackSettings& _settings;
    PlayerBackpacksManager& _playerBackpacks;
    ContainersFactory& _containersFactory;
    player::EffectsData& _effects;
    ui::WindowsController& _windows;
    money::DublonSignals _dublons;
    money::ICoins& _coins;
    app::InventoryNext& _inventoryNext;
    app::LowStatusSignal& _lowStatus;
    app::Consume& _consume;
    app::ItemsRefresh& _itemsRefresh;
    app::StatisticsAdd& _statisticsAdd;
};

// The player's backpack in a window; it sells more room, too.
class DragInventoryManagerExtendable final
    : public engine::Extends<ui::PanelManager<UIInventoryPanelWithPlayerBackpacks>, IBackpack>,
      DragInventoryManagerExtendableNeeds {
public:
    DragInventoryManagerExtendable(UIInventoryPanelWithPlayerBackpacks* view,
                                   DragInventoryManagerExtendableNeeds needs);

    std::string Uid() const override { return "DragInventoryExtendable"; }
    IStorage& Inventory() const;
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Refresh();

    void SetAvailableItems(const std::vector<std::string>& items);  // the others can't be used beside this panel
    void ResetAvailable();
    std::vector<AbstractDragCell*> GetCells() const { return _view->GetCells(); }

private:
    void Show();
    void RefreshNext();
    void RegisterBackpacks();
    void OnInventoryDrag(int index, IStorage& storage);
    void OnBuy();
    void Next();
    void NextWithRefresh() { Next(), RefreshNext(), Refresh(); }
    void OnExtendQuestion();
    void OnExtend();
    void Blink(bool low, const std::string& status);
    void ResetBlink() { Blink(false, ""); }

    ui::OpenSignal<VideoOrDublonsExtendedValue> _videoOrDublons;
    std::vector<engine::Ref<IStorage>> _registered;
    std::string _statusUid;  // the one that he lacks: what raises it blinks
    bool _isListen = false;
};

}  // namespace items
