#pragma once
// Gives the player whatever anybody fires AddItemGroup with: what is carried goes into his backpack and bags, what
// finds no room into the mail, or stays with the giver.

#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"
#include "game/items/giving/CreditedItems.h"
#include "game/items/giving/ItemsForAdd.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
struct AddItemMessage;
struct ItemsRefresh;
struct RemoveItem;
struct StatisticsAdd;
struct StatisticsSet;
}  // namespace app
namespace engine {
class World;
}
namespace framework {
struct IDataService;
struct UnloadLevel;
}  // namespace framework
namespace offers {
class TimeOfferStates;
}
namespace quests {
class ChangerRightHandAfterGetItem;
}
namespace ui {
class WindowsController;
struct AlertsShow;
}  // namespace ui

namespace items {

class BagsManager;
class ContainersProxy;
class EquipmentSlots;
class Items;
class PlayerBackpacksManager;
class StackContainer;
struct AddItemData;
struct BackpacksOfferNeed;

struct InventoryObserverNeeds {
    using FromContainer = void;
    PlayerBackpacksManager& _playerBackpacks;
    BagsManager& _bagsManager;
    Items& _items;
    ContainersProxy& _containersProxy;
    EquipmentSlots& _equipmentSlots;
    CreditedItems _creditedItems;
    CellsToMail _mail;
    quests::ChangerRightHandAfterGetItem& _changerRightHand;
    offers::TimeOfferStates& _timeOfferStates;
    BackpacksOfferNeed& _backpacksOfferNeed;
    ui::WindowsController& _windows;
    ui::AlertsShow& _alertsShow;
    ads::AnalyticsRaft& _analytics;
    app::StatisticsAdd& _statisticsAdd;
    app::StatisticsSet& _statisticsSet;
    app::AddItemMessage& _addItemMessage;
    app::ItemsRefresh& _itemsRefresh;
    app::AddItemGroup& _addItemGroup;
    app::RemoveItem& _removeItem;
    framework::UnloadLevel& _unloadLevel;
    framework::IDataService& _dataService;
    engine::World& _world;
};

class InventoryObserver final : public engine::Implements<>, InventoryObserverNeeds {
public:
    explicit InventoryObserver(InventoryObserverNeeds needs);
    void ShowThatTheRestIsInTheMail() { ShowReward("Offer_chest_04", {}); }  // for who gave with NoMessageAboutMail

private:
    void OnUnloadLevel();
    void OnItemsRefresh();
    void OnRemoveItem(const std::string& item, int amount, const std::string& placement);
    void OnAddItemGroup(AddItemData& data);

    bool AddInInventory(AddItemData& data);  // whether all of it found a place
    // Both return how many found no place.
    int AddItemInBackpack(const StackContainer& inventory, const ItemForAdd& thing, const AddItemData& from);
    int PutOrdinary(const StackContainer& inventory, const ItemForAdd& thing);
    void Report(const AddItemData& data, const std::string& thing, int quantity);

    void ToMail(AddItemData& data);
    void ShowReward(const std::string& icon, engine::Callback<> onClose);
    void Refuse(const AddItemData& data);
    bool IsNeedSendBackpackOfferRequest(const std::vector<ItemForAdd>& things);

    const StackContainer& GetContainer();
    void Refresh();

    std::vector<const Item*> _heldBefore;  // as the statistics were told last
    bool _noSpaceBefore = false;
};

}  // namespace items
