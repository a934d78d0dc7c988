/*
 * Declares the panel and the manager of a station whose slots each have work of their own. The
 * panel keeps Refs to its scene objects and takes callbacks through ListenSlots: those for a slot
 * pass its number, the one for cooking passes none. The manager is tied to that panel by type, can
 * be ticked, and reaches services and signals through its needs struct. It keeps the current
 * recipe as a bare pointer, apart from its ProductionSlots.
 */
#pragma once
#include "game/craft/window/ICrafting.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/timed/ProductionSlots.h"
#include "game/stations/timed/UIBonfireProgressSlot.h"
#include "game/stations/windows/BaseStationUpgradableManager.h"
#include "game/stations/windows/SpeedUpPopupData.h"
#include "game/stations/windows/UIStationAbstractPanel.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AdvertiseShow;
class AnalyticsRaft;
}  // namespace ads
namespace app {
struct AddItemGroup;
struct ExtraSettings;
struct StationRecipeReset;
struct StationRecipeSelect;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
class BaseTimeProvider;
}
namespace items {
class ContainersProxy;
class InventoryFullHint;
class PlayerBackpacksManager;
class StackContainer;
struct TryRemoveItems;
}  // namespace items
namespace markers {
struct StationClose;
}
namespace player {
class EffectsData;
struct WindowView;
}  // namespace player
namespace ui {
struct OnBack;
}

namespace stations {

class ProcessesManager;
class ProcessesWindowsStarter;
class QuestStationsHelper;
class StationManager;
class UIUpgradableResultDisplay;

class UIStationUpgradablePanel final : public UIStationAbstractPanel {
public:
    // Names the panel's own fields, after those of its base.
    FIELDS_AFTER(UIStationAbstractPanel, _resultDisplay, _progressDisplay, _choiseRecipe, _inventoryFullHints)
    void ListenSlots(const UIBonfireProgressSlot::Actions& actions, engine::Callback<> onCook);
    void Unlisten() override;
    // The time is in seconds here, whereas the manager's Duration counts ticks, so a caller has to
    // convert it first.
    void SetRecipe(const StationRecipe& recipe, int seconds, const items::StackContainer& inventory,
                   const std::vector<player::WindowView>& effects);
    void ResetRecipe();
    void ShowInventoryFull(int slot) const;
    // The row is dereferenced without a test, so it must be bound before this is called. Its
    // operator[] looks the slot up with at(), which throws for a number that it doesn't have: in a
    // row of four, 0 to 3 are good and 4 throws.
    UIBonfireProgressContainerDisplay& Slots() const { return *_progressDisplay; }

private:
    engine::Ref<UIUpgradableResultDisplay> _resultDisplay;
    engine::Ref<UIBonfireProgressContainerDisplay> _progressDisplay;
    engine::Ref<engine::SceneObject> _choiseRecipe;
    std::vector<engine::Ref<items::InventoryFullHint>> _inventoryFullHints;  // one for each slot
};

// The manager has this as a base, so its methods use the members by their bare names. What the
// references refer to must outlive the manager.
struct StationUpgradableManagerNeeds {
    using FromContainer = void;
    StationManager& _stationManager;
    ProcessesManager& _processes;
    ProcessesWindowsStarter& _processesStarter;
    QuestStationsHelper& _questStationsHelper;
    items::PlayerBackpacksManager& _backpacks;
    items::ContainersProxy& _containersProxy;
    player::EffectsData& _effectsData;
    app::ExtraSettings& _extraSettings;
    ui::WindowsController& _windows;
    ads::AdvertiseShow& _advertise;
    ads::AnalyticsRaft& _analyticsRaft;
    framework::BaseTimeProvider& _time;
    engine::Clock& _clock;
    // Held by value, unlike its neighbours, so its full type is included above; for the references
    // forward declarations are enough.
    money::DublonSignals _dublons;
    items::TryRemoveItems& _removeItems;
    app::AddItemGroup& _addItem;
    app::StationRecipeSelect& _recipeSelect;
    app::StationRecipeReset& _recipeReset;
    app::StatisticsAdd& _statisticsAdd;
    markers::StationClose& _stationClose;
    ui::OnBack& _onBack;
};

// A station that makes four things side by side. No table row is of its kind.
class StationUpgradableManager final
    : public engine::Extends<ui::PanelManager<UIStationUpgradablePanel>, craft::ICrafting, engine::ITickable>,
      BaseStationUpgradableManager,
      StationUpgradableManagerNeeds {
public:
    StationUpgradableManager(UIStationUpgradablePanel* view, StationUpgradableManagerNeeds needs);
    // The same text is the station kind that StationWork tests when it connects a station's
    // storages.
    std::string Uid() const override { return "StationUpgradable"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    void ShowRecipe(const StationRecipe& recipe);
    void SetRecipe(const StationRecipe& recipe);
    void ResetRecipe();
    bool IsIdle() const;  // nothing is at work, and nothing waits to be taken
    void RefreshSlot(int slot);
    void OnReady(int slot);
    int GetCost() const;
    std::int64_t Duration(const StationRecipe& recipe) const;  // ticks, at this level
    void OnCook();
    void OnEnoughIngredients(const StationRecipe& recipe);
    void OnCollect(int slot);
    void OnBuy(int slot, bool cooksThen);
    void OnSpeedUp(int slot);
    void Shorten(int slot, std::int64_t time);

    ui::OpenSignal<items::VideoOrDublonsExtendedValue> _cellPurchase;
    ui::OpenSignal<SpeedUpPopupData> _speedUp;
    ProductionSlots _slots;
    // Not owned and null at first, so it has to be tested before use, and the recipe must live as
    // long as it is pointed to.
    const StationRecipe* _recipe = nullptr;
    double _next = 0;
    bool _isOpen = false;
};

}  // namespace stations
