#pragma once
// What was crafted reaches the player: a thing is put on or into his backpack, a piece is placed by his hand.

#include "engine/container/Container.h"
#include "game/building/ground/ExtendedBuildingCraft.h"
#include "game/items/storage/Cell.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
struct CraftBuilding;
struct StatisticsAdd;
}  // namespace app
namespace building {
class ChangeModeBuilder;
class ReplaceSignals;
struct FindConstructionPlace;
}  // namespace building
namespace items {
class EquipmentSlots;
class InventoryObserver;
class PlayerBackpacksManager;
struct Ingredient;
}  // namespace items
namespace player {
struct ISkinsSelector;
}
namespace ui {
struct OnBackFull;
struct PauseSettings;
}  // namespace ui

namespace craft {

struct CraftItemServiceNeeds {
    using FromContainer = void;
    items::EquipmentSlots& _equipmentSlots;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::InventoryObserver& _inventoryObserver;
    app::AddItemGroup& _addItemGroup;
    app::StatisticsAdd& _statisticsAdd;
};

class CraftItemService final : public engine::Implements<>, CraftItemServiceNeeds {
public:
    explicit CraftItemService(CraftItemServiceNeeds needs) : CraftItemServiceNeeds(needs) {}
    // Whether there is room once the cost has been taken.
    bool HasRoom(const items::Ingredient& result, int amount, const std::vector<items::Ingredient>& cost) const;
    // If there isn't room for all of it he gets none, unless the rest may go to the mail. One callback runs at once.
    void Craft(const items::Ingredient& result, int amount, bool restToMail, engine::Callback<> onDelivered,
               engine::Callback<> onNoSpace);
};

// Closes the windows, and gives the player the hammer.
class BuildUtil final : public engine::Implements<> {
public:
    BuildUtil(ui::PauseSettings& pauseSettings, building::ReplaceSignals& replaceSignals, ui::OnBackFull& onBackFull)
        : _pauseSettings(pauseSettings), _replaceSignals(replaceSignals), _onBackFull(onBackFull) {}
    void SetUp();

private:
    ui::PauseSettings& _pauseSettings;
    building::ReplaceSignals& _replaceSignals;
    ui::OnBackFull& _onBackFull;
};

struct CraftBuildingServiceNeeds {
    using FromContainer = void;
    building::FindConstructionPlace& _findConstructionPlace;
    building::ChangeModeBuilder& _changeModeBuilder;
    app::CraftBuilding& _craftBuilding;
    app::StatisticsAdd& _statisticsAdd;
    player::ISkinsSelector& _skinsSelector;
    ads::AnalyticsRaft& _analyticsRaft;
    BuildUtil& _buildUtil;
};

class CraftBuildingService final : public engine::Implements<>, CraftBuildingServiceNeeds {
public:
    explicit CraftBuildingService(CraftBuildingServiceNeeds needs) : CraftBuildingServiceNeeds(needs) {}
    // onBuild runs for each piece that he places, after canPay has agreed.
    void Craft(const items::Ingredient& result, int amount, const std::string& skin, bool withPosSearch,
               engine::Callback<> onBuild, std::function<bool()> canPay = {});

private:
    items::Cell _pieces;
};

class CraftExtendBuildingService final : public engine::Implements<> {
public:
    CraftExtendBuildingService(building::ExtendedBuildingCraft& extendedBuildingCraft,
                               app::StatisticsAdd& statisticsAdd, BuildUtil& buildUtil)
        : _extendedBuildingCraft(extendedBuildingCraft), _statisticsAdd(statisticsAdd), _buildUtil(buildUtil) {}
    void Craft(const std::string& uid, engine::Callback<> onBuild, std::function<bool()> canPay = {});

private:
    building::ExtendedBuildingCraft& _extendedBuildingCraft;
    app::StatisticsAdd& _statisticsAdd;
    BuildUtil& _buildUtil;
};

}  // namespace craft
