#pragma once
#include "engine/container/Requests.h"
#include "game/craft/window/ICrafting.h"
#include "game/items/cellpurchase/VideoOrDublonsExtendedValue.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/sequence/CancelProductionWindowValue.h"
#include "game/stations/windows/BaseStationUpgradableManager.h"
#include "game/stations/windows/SpeedUpPopupData.h"
#include "game/ui/windows/WindowsController.h"

#include <cstdint>
#include <string>

namespace ads {
class AdvertiseShow;
class AnalyticsRaft;
}  // namespace ads
namespace app {
struct AddItemGroup;
struct ExtraSettings;
struct StatisticsAdd;
}  // namespace app
namespace craft {
class AvailabilityStationRecipe;
enum class RecipeCloseReason;
}  // namespace craft
namespace engine {
class Clock;
}
namespace framework {
class LocalizationManager;
struct PlaySoundSignal;
}  // namespace framework
namespace items {
class ContainersProxy;
class PlayerBackpacksManager;
struct TryRemoveItems;
}  // namespace items
namespace markers {
struct StationClose;
}
namespace player {
class EffectsData;
}
namespace ui {
struct AlertsShow;
struct OnBack;
}  // namespace ui

namespace stations {

class ProcessesWindowsStarter;
class QuestStationsHelper;
class SequenceStationPanel;
class StationManager;
struct ISequenceStationManager;
struct SequenceStationOrdinarySlotData;
struct StationRecipe;

struct SequenceStationPanelManagerNeeds {
    using FromContainer = void;
    ISequenceStationManager& _manager;
    StationManager& _stationManager;
    ProcessesWindowsStarter& _processesWindowsStarter;
    QuestStationsHelper& _questStationsHelper;
    craft::AvailabilityStationRecipe& _availability;
    items::PlayerBackpacksManager& _backpacksManager;
    items::ContainersProxy& _containersProxy;
    player::EffectsData& _effectsData;
    app::ExtraSettings& _extraSettings;
    framework::LocalizationManager& _localization;
    ui::WindowsController& _windows;
    ads::AdvertiseShow& _advertiseShow;
    ads::AnalyticsRaft& _analyticsRaft;
    engine::Clock& _clock;
    money::DublonSignals _dublonSignals;
    items::TryRemoveItems& _removeItems;
    app::AddItemGroup& _addItem;
    app::StatisticsAdd& _statisticsAdd;
    markers::StationClose& _stationClose;
    ui::AlertsShow& _alertsShow;
    ui::OnBack& _onBack;
    framework::PlaySoundSignal& _playSound;
};

// The panel of a station that cooks one recipe after another. Each press first lets the queue catch up with the clock,
// and what a popup or a video answers counts only for what it was opened for.
class SequenceStationPanelManager final
    : public engine::Extends<ui::PanelManager<SequenceStationPanel>, craft::ICrafting, engine::ITickable>,
      BaseStationUpgradableManager,
      SequenceStationPanelManagerNeeds {
public:
    SequenceStationPanelManager(SequenceStationPanel* view, SequenceStationPanelManagerNeeds needs);
    std::string Uid() const override { return "Sequence"; }
    void Attach(engine::Transform& parent) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    struct Cooking {  // what is in the main cell, and since when
        std::string Station, Recipe;
        std::int64_t Start = 0;
        bool operator==(const Cooking&) const = default;
    };
    void Refresh();

    void SetRecipe(const StationRecipe* recipe);         // chosen now
    void ShowRecipe(const StationRecipe* recipe) const;  // with what it takes at this moment
    craft::RecipeCloseReason GetCloseReason(const StationRecipe& recipe) const;
    std::string GetLack(const StationRecipe& recipe) const;  // what keeps it from cooking, in a word
    bool MustWait() const;                                   // the first fire cooks one thing at a time
    bool IsFree(const StationRecipe& recipe) const;          // takes no ingredients here, and gives none back
    static bool IsGift(const StationRecipe& recipe);

    bool CanCook(const StationRecipe* recipe);
    void OnStartCook();
    void OnCook(const StationRecipe* recipe);

    void OnCellClick(int cell);
    void TakeCell(int cell, const SequenceStationOrdinarySlotData& made);
    void SortCells();
    void ShowCancelQuestionWindow(int cell, const StationRecipe& recipe);
    void Cancel(int cell, const StationRecipe& recipe);
    void OnBuyCell();
    void OnCellBought(StationInstance* station);

    Cooking Now() const;  // empty when nothing cooks
    void OnSpeedUp();
    void FinishNow();
    void OnVideoWatched();

    ui::OpenSignal<items::VideoOrDublonsExtendedValue> _cellPurchase;
    ui::OpenSignal<CancelProductionWindowValue> _cancelQuestion;
    ui::OpenSignal<SpeedUpPopupData> _speedUp;
    bool _isOpenWindow = false;
    bool _isBuyCellFromStartCook = false;  // cooking goes on in the cell that is bought
    double _lastTime = 0;
};

}  // namespace stations
