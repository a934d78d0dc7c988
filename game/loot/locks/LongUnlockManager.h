#pragma once
#include "engine/core/Global.h"
#include "game/items/backpack/ISectionedBackpack.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/loot/locks/ModernLongUnlockPanel.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class GameDataSaver;
struct ItemsRefresh;
struct ScreenStateChange;
struct StatisticsAdd;
}  // namespace app
namespace framework {
class LocalizationManager;
}
namespace items {
class ContainersFactory;
class Items;
class SectionedInventoryManager;
class SelectionManager;
class UIDragItem;
struct Ingredient;
struct IStorage;
struct PutFilterData;
}  // namespace items
namespace offers {
class ThingsInDublons;
}
namespace shop {
class MailManager;
}
namespace stations {
class Stations;
}
namespace ui {
struct OnBack;
}
namespace worldmap {
class BaseBuildingsData;
}

namespace loot {

struct LongUnlockNotEnoughResValue;

struct LongUnlockManagerNeeds {
    using FromContainer = void;
    LongUnlockData& _table;
    framework::LocalizationManager& _localization;
    items::Items& _items;
    worldmap::BaseBuildingsData& _buildings;
    stations::Stations& _stations;
    items::ContainersFactory& _factory;
    items::SelectionManager& _selection;
    items::SectionedInventoryManager& _inventory;
    items::UIDragItem* _dragItem;
    offers::ThingsInDublons& _prices;
    shop::MailManager& _mail;
    ui::WindowsController& _windows;
    ui::OnBack& _onBack;
    app::StatisticsAdd& _statisticsAdd;
    app::GameDataSaver& _gameData;
    app::ScreenStateChange& _screenStateChange;
    app::ItemsRefresh& _itemsRefresh;
    ads::AnalyticsRaft& _analytics;
};

// The panel of a lock that is filled, beside all that the player owns. Who opens one sets LockUid, then opens the
// sectioned backpack with UID; once it is full, the statistics tell "repair." and the lock's uid. What lies in it stays
// there for the next time.
class LongUnlockManager final
    : public engine::Extends<ui::PanelManager<ModernLongUnlockPanel>, items::ISectionedBackpack>,
      LongUnlockManagerNeeds {
public:
    static constexpr const char* UID = "LongUnlock";
    static constexpr const char* REPAIR = "repair.";
    // A row's uid, or that, a dot and more: several locks of one kind.
    static inline engine::Global<std::string> LockUid{{}, engine::Renew::WithScene};

    LongUnlockManager(ModernLongUnlockPanel* view, LongUnlockManagerNeeds needs);
    std::string Uid() const override { return UID; }
    void Attach(engine::Transform& parent) override;
    void Detach() override;
    void Listen() override;
    void Unlisten() override;
    std::vector<items::EItemStorageSource> Sources() const override;
    std::function<bool(const items::Cell&)> GetFilter() const override;
    std::vector<std::string> GetNeededItems() const;

private:
    void PrepareStorage();
    std::vector<std::string> Products() const;
    void Refresh();
    std::vector<items::Ingredient> Missing() const;

    bool MayPut(const items::PutFilterData& drop) const;
    void OnPut(const items::PutFilterData& drop);
    void OnFill();
    void OnOpen();
    void OfferTheRest(const std::vector<items::Ingredient>& missing);
    void Complete();

    const LongUnlockData::LongUnlock* _data = nullptr;
    engine::Ref<items::IStorage> _storage;
    ui::OpenSignal<LongUnlockNotEnoughResValue> _notEnough;
    std::string _doneKey;  // the last that was seen full
    bool _isListen = false;
};

}  // namespace loot
