#pragma once
#include "game/craft/window/ICrafting.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/offers/dublons/DublonSignals.h"
#include "game/stations/timed/ProductionSlots.h"
#include "game/stations/timed/UIBonfireProgressSlot.h"
#include "game/stations/windows/BaseStationUpgradableManager.h"
#include "game/stations/windows/SpeedUpPopupData.h"
#include "game/stations/windows/UIStationAbstractPanel.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
struct AddItemGroup;
struct ExtraSettings;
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
class PlayerBackpacksManager;
class StackContainer;
}  // namespace items
namespace offers {
struct TryRemoveItems;
}
namespace player {
class EffectsData;
struct WindowView;
}  // namespace player
namespace ui {
struct OnBack;
}

namespace stations {

class InventoryFullHint;
class ProcessesManager;
class ProcessesWindowsStarter;
class QuestStationsHelper;
class StationManager;
class UIUpgradableResultDisplay;

class UIStationUpgradablePanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _resultDisplay, _progressDisplay, _choiseRecipe, _inventoryFullHint)
    void ListenSlots(const UIBonfireProgressSlot::Actions& actions, engine::Callback<> onCook);
    void Unlisten() override;
    void SetRecipe(const StationRecipe& recipe, int seconds, const items::StackContainer& inventory,
                   const std::vector<player::WindowView>& effects);
    void ResetRecipe();
    void ShowInventoryFull();
    UIBonfireProgressContainerDisplay& Slots() const { return *_progressDisplay; }

private:
    engine::Ref<UIUpgradableResultDisplay> _resultDisplay;
    engine::Ref<UIBonfireProgressContainerDisplay> _progressDisplay;
    engine::Ref<engine::SceneObject> _choiseRecipe;
    engine::Ref<InventoryFullHint> _inventoryFullHint;
};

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
    framework::BaseTimeProvider& _time;
    engine::Clock& _clock;
    offers::DublonSignals _dublons;
    offers::TryRemoveItems& _removeItems;
    app::AddItemGroup& _addItem;
    app::StationRecipeSelect& _recipeSelect;
    app::StatisticsAdd& _statisticsAdd;
    ui::OnBack& _onBack;
};

// A station that makes four things side by side. No table row is of its kind.
class StationUpgradableManager final
    : public engine::Extends<ui::PanelManager<UIStationUpgradablePanel>, craft::ICrafting, engine::ITickable>,
      BaseStationUpgradableManager,
      StationUpgradableManagerNeeds {
public:
    StationUpgradableManager(UIStationUpgradablePanel* view, StationUpgradableManagerNeeds needs);
    std::string Uid() const override { return "StationUpgradable"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    void SetRecipe(const StationRecipe& recipe);
    void RefreshSlot(int slot);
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
    const StationRecipe* _recipe = nullptr;
    double _next = 0;
    bool _isOpen = false;
};

}  // namespace stations
