/*
 * Declares the panel that shows one chest and the manager that runs it. What the panel adds to its
 * base deals with no storage: it takes callbacks for putting all, getting all and more, and is
 * told by flags which buttons and which plus to show. The manager keeps the chest's station,
 * storage and model between calls, and receives its collaborators through a struct that it
 * inherits.
 */
#pragma once
#include "game/items/backpack/IBackpack.h"
#include "game/items/backpack/UIInventoryPanelExtendable.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct StatisticsAdd;
}
namespace framework {
class LocalizationManager;
}
namespace offers {
class TimeOfferStates;
}
namespace stations {
class StationInstance;
class StationManager;
}  // namespace stations
namespace ui {
class UISwitchButton;
struct OnBack;
}  // namespace ui

namespace items {

class ContainersFactory;
class DragInventoryManagerExtendable;
class ExtendView;
class ExtendableBackpackSettings;
class InventoryFullHint;
class SelectionManager;
class VideoOrDublonsExtendedManager;
class WarehouseExtensionWithSubscription;

struct BackpacksOfferNeed;
struct StorageModel;

class UIChestPanelExtendable final : public UIInventoryPanelExtendable {
public:
    FIELDS_AFTER(UIInventoryPanelExtendable, _putAllInChest, _getAllFromChest, _inventoryFullHint, _chestFullHint,
                 _name, _plus)
    void ListenChest(engine::Callback<> onPutAll, engine::Callback<> onGetAll, engine::Callback<> onMore);
    void Unlisten() override;
    void SetName(const std::string& name);
    void ShowPlus(bool show, int position);  // on the first closed cell
    void RefreshButtons(bool get, bool put);
    void ShowInventoryFull();
    void ShowChestFull();

private:
    engine::Ref<ui::UISwitchButton> _putAllInChest, _getAllFromChest;
    engine::Ref<InventoryFullHint> _inventoryFullHint, _chestFullHint;
    engine::Ref<engine::Text> _name;
    engine::Ref<ExtendView> _plus;
};

// What the manager is built from, apart from its view. References can't be left unbound or
// reseated, so each is given when the struct is made, and what it refers to must outlive the
// manager. Only the drag item is a pointer.
struct ChestManagerExtendableNeeds {
    using FromContainer = void;
    UIDragItem* _dragItem;
    stations::StationManager& _stationManager;
    ExtendableBackpackSettings& _settings;
    ContainersFactory& _containersFactory;
    WarehouseExtensionWithSubscription& _warehouseExtension;
    SelectionManager& _selectionManager;
    DragInventoryManagerExtendable& _inventory;
    offers::TimeOfferStates& _timeOfferStates;
    BackpacksOfferNeed& _backpacksOfferNeed;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    ui::OnBack& _onBack;
    app::StatisticsAdd& _statisticsAdd;
};

// What lies in a chest, beside the backpack.
class ChestManagerExtendable final : public engine::Extends<ui::PanelManager<UIChestPanelExtendable>, IBackpack>,
                                     ChestManagerExtendableNeeds {
public:
    // The needs are a private base: methods use their fields like members of their own, while
    // outside code can't reach them.
    ChestManagerExtendable(UIChestPanelExtendable* view, ChestManagerExtendableNeeds needs);
    // The same text as the kind by which ChestsBackpack::GetAllChests looks up stations; changing
    // it here doesn't change it there.
    std::string Uid() const override { return "ChestExtendable"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Refresh();

private:
    void GrowToModel();
    int BoughtCells() const;
    void RefreshNext();
    void OnGet();
    void OnPut();
    // Source and target are both parameters, so one method can serve either direction.
    bool TransferBetweenStorages(IStorage& from, IStorage& to);  // false: something stays behind
    void OnBuyVideo();

    ui::OpenSignal<VideoOrDublonsExtendedValue> _videoOrDublons;
    engine::Ref<stations::StationInstance> _chest;
    engine::Ref<IStorage> _storage;
    // Null until assigned, and read only.
    const StorageModel* _model = nullptr;
    bool _isListen = false;
};

}  // namespace items
