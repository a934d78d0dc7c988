#pragma once
#include "engine/container/Requests.h"
#include "game/loot/treasures/TreasuresMainWindowView.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/ui/windows/WindowManager.h"

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct AddItemGroup;
struct ExtraSettings;
struct StatisticsAdd;
}  // namespace app
namespace craft {
struct IWorldRecipes;
}
namespace engine {
class Later;
class Random;
class World;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace items {
class ArtefactRaiseData;
class InventoryEquipUtil;
class InventoryObserver;
}  // namespace items
namespace player {
class ExperienceManager;
}
namespace ui {
class Shading;
class WindowsController;
}  // namespace ui
namespace worldmap {
struct BaseBuildingEnterPlaceActivate;
}

namespace loot {

class DropContainersData;
struct ITreasureReceiver;
class TreasureDayTimerManager;

struct TreasuresMainWindowManagerNeeds {
    using FromContainer = void;
    TreasureDayTimerManager& _timerManager;
    ITreasureReceiver& _receiver;
    app::ExtraSettings& _extraSettings;
    money::DublonSignals _dublonSignals;
    DropContainersData& _dropContainersData;
    player::ExperienceManager& _experienceManager;
    items::ArtefactRaiseData& _artefactRaiseData;
    items::Items& _items;
    items::InventoryEquipUtil& _equip;
    items::InventoryObserver& _inventoryObserver;
    craft::IWorldRecipes& _recipes;
    engine::Random& _random;
    engine::Later& _later;
    framework::LocalizationManager& _localization;
    app::AddItemGroup& _addItemGroup;
    app::StatisticsAdd& _statisticsAdd;
    ads::AnalyticsRaft& _analyticsRaft;
    ui::WindowsController& _windows;
};

// The sanctuary's window. Its skulls are exchanged for a prize, better with each of them; a missing one can be bought.
class TreasuresMainWindowManager final
    : public engine::Extends<ui::WindowManager<TreasuresMainWindowView>, engine::ITickable>,
      TreasuresMainWindowManagerNeeds {
public:
    TreasuresMainWindowManager(TreasuresMainWindowView* view, TreasuresMainWindowManagerNeeds needs)
        : Extends(view), TreasuresMainWindowManagerNeeds(std::move(needs)) {}
    void Show() override;
    void Listen() override;
    void Tick() override;

private:
    void Refresh();
    int GetCost() const;  // of one more
    void Open();
    void Buy();
    void Close();
    bool _isAnimation = false, _isOpen = false;
    bool _isInMail = false;  // some of the prize: he is told once he has seen it
};

// Opens the sanctuary's window when the player steps in or asks, and tells him the first time what it is for.
class TreasureMainWindowStarter final : public engine::Implements<> {
public:
    static constexpr const char* ENTER_PLACE = "Sanctuary.Enter";
    TreasureMainWindowStarter(worldmap::BaseBuildingEnterPlaceActivate& enterPlaceActivate, ui::Shading& shading,
                              ui::WindowsController& windows, framework::IDataService& store,
                              const actions::Movement& movement, engine::World& world, ITreasureReceiver& receiver);
    void LookIn();

private:
    bool IsLeaving() const;
    void Open();
    ui::Shading& _shading;
    ui::WindowsController& _windows;
    framework::IDataService& _store;
    const actions::Movement& _movement;
    engine::World& _world;
    ITreasureReceiver& _receiver;
};

}  // namespace loot
