#include "game/craft/crafting/CraftDelivery.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/places/ChangeModeBuilder.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/giving/InventoryObserver.h"
#include "game/items/table/Ingredient.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/player/figure/ISkinsDataService.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/PauseSettings.h"

namespace craft {

static constexpr const char* Crafted = "craft.item.";

bool CraftItemService::HasRoom(const items::Ingredient& result, int amount,
                               const std::vector<items::Ingredient>& cost) const {
    return (amount == 1 && _equipmentSlots.HasPlaceFor(*result.Item)) ||
           _playerBackpacksManager.GetInventoryWithBags().RoomFor(result.Thing, cost) >= amount;
}
void CraftItemService::Craft(const items::Ingredient& result, int amount, bool restToMail,
                             engine::Callback<> onDelivered, engine::Callback<> onNoSpace) {
    const std::string& uid = result.Thing.Uid;
    bool isDelivered = false, isInMail = false;
    items::AddItemData data{.Items = {uid, amount, 0, result.Rare},
                            .Placement = "craft",
                            .IfNotEnoughPlaceThenSendToMail = restToMail,
                            .NoMessageOnScreen = true,  // the window in which he makes it has told him
                            .NoMessageAboutMail = true};
    data.OnSpaceEnough = {this, [&](bool allFitted) { isDelivered = true, isInMail = !allFitted; }};
    data.NoSpace = {this, [this](const items::ItemsForAdd& placed) {
                        for (const items::ItemForAdd& each : placed.Items)
                            _playerBackpacksManager.GetInventoryWithBags().Remove(each.Uid, each.Quantity, true);
                    }};
    if (amount == 1 && _equipmentSlots.DistributionItemOnBelt(data.Items.Items.front(), "Unknown"))
        isDelivered = true;
    else
        _addItemGroup.Fire(data);
    if (!isDelivered) return onNoSpace();
    _statisticsAdd.Fire(Crafted + uid, 1);
    onDelivered();
    if (isInMail) _inventoryObserver.ShowThatTheRestIsInTheMail();
}

void BuildUtil::SetUp() {
    _pauseSettings.Fire(false);
    _onBackFull.Fire();
    _replaceSignals.CraftBuilding.Fire();
}

void CraftBuildingService::Craft(const items::Ingredient& result, int amount, const std::string& skin,
                                 bool withPosSearch, engine::Callback<> onBuild, std::function<bool()> canPay) {
    const std::string uid = result.Thing.Uid;
    _pieces.Reset();
    _pieces.Put(*result.Item, amount, 0, result.Rare, 0, 0, 0);
    _skinsSelector.Select(skin);
    if (withPosSearch) {
        _changeModeBuilder.IsFirstBuilding = true;
        _findConstructionPlace.Fire(uid);
    }
    _craftBuilding.Fire(_pieces,
                        {this,
                         [this, uid, onBuild] {
                             _analyticsRaft.OnCraftBuilding(uid);
                             _statisticsAdd.Fire(Crafted + uid, 1);
                             onBuild();
                         }},
                        std::move(canPay));
    _buildUtil.SetUp();
}

void CraftExtendBuildingService::Craft(const std::string& uid, engine::Callback<> onBuild,
                                       std::function<bool()> canPay) {
    _extendedBuildingCraft.Fire({.BuildingUid = uid,
                                 .OnBuildSuccessful = {this,
                                                       [this, uid, onBuild] {
                                                           _statisticsAdd.Fire(Crafted + uid, 1);
                                                           onBuild();
                                                       }},
                                 .CanPay = std::move(canPay)});
    _buildUtil.SetUp();
}

}  // namespace craft

SERVICE(craft::CraftItemService)
SERVICE(craft::BuildUtil)
SERVICE(craft::CraftBuildingService)
SERVICE(craft::CraftExtendBuildingService)
