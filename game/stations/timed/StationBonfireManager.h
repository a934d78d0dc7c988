#pragma once
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/timed/ProductionSlots.h"
#include "game/stations/timed/StationStorageManager.h"
#include "game/stations/timed/UIBonfireProgressSlot.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct AddItemGroup;
struct StatisticsInc;
}  // namespace app
namespace framework {
class BaseTimeProvider;
}
namespace items {
class DragInventoryManagerExtendable;
class ItemDropZone;
}  // namespace items

namespace ui {
struct UpdateInterfaceTree;
}

namespace stations {

class ProcessesManager;

class UIStationBonfirePanel final : public UIStationAbstractPanel {
public:
    FIELDS_AFTER(UIStationAbstractPanel, _duration, _resultDisplay, _progressDisplay, _dropZone)
    void ListenSlots(const UIBonfireProgressSlot::Actions& actions, engine::Callback<> onBack,
                     engine::Callback<> onCook, engine::Callback<> onDrop);
    void Unlisten() override;
    void SetRecipe(const StationRecipe* recipe);  // maybe none
    UIBonfireProgressContainerDisplay& Slots() const { return *_progressDisplay; }

private:
    engine::Ref<engine::Text> _duration;
    engine::Ref<UIBonfireResultDisplay> _resultDisplay;
    engine::Ref<UIBonfireProgressContainerDisplay> _progressDisplay;
    engine::Ref<items::ItemDropZone> _dropZone;  // all around the input
};

struct StationBonfireManagerNeeds {
    using FromContainer = void;
    ProcessesManager& _processes;
    items::DragInventoryManagerExtendable& _inventory;
    ui::WindowsController& _windows;
    framework::BaseTimeProvider& _time;
    money::DublonSignals _dublons;
    app::AddItemGroup& _addItem;
    app::StatisticsInc& _statisticsInc;
    ui::UpdateInterfaceTree& _updateTree;
};

// A fire that turns one raw thing at a time into something better, in four slots. No table row is of its kind.
class StationBonfireManager final : public StationStorageManager, StationBonfireManagerNeeds {
public:
    StationBonfireManager(UIStationBonfirePanel* view, StationStorageManagerNeeds needs,
                          StationBonfireManagerNeeds more);
    std::string Uid() const override { return "StationBonfire"; }
    void Unlisten() override;

private:
    void Begin() override;
    void EverySecond() override;
    void Refresh() override;
    bool Takes(int cell, const items::CellContent& offered) const override;
    bool GivesByHand() const override { return false; }
    void OnPut(const std::string& item) override;
    const StationRecipe* GetRecipe() const;  // for what lies in the input
    void RefreshSlot(int slot);
    void OnBack();
    void OnCook();
    void OnCollect(int slot);
    void OnFirstBuy(int slot);
    void OnSpeedUp(int slot);
    int SpeedUpCost(int slot) const;

    const engine::Ref<UIStationBonfirePanel> _view;
    ui::OpenSignal<ui::YesNoPopupManagerData> _question;
    ProductionSlots _slots;
};

}  // namespace stations
