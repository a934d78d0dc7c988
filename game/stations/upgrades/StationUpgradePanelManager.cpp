/*
 * Shows a station's level and the state of its improvement, and starts or hurries that improvement
 * on a press. Init picks the block for the station's kind and must come before Listen, which uses
 * that block at once. While the panel is open, Tick works the state out again about once a second
 * from the station's ProcessCount entry, which holds the id of a game timer. Pressing upgrade only
 * fires a signal, while hurrying is left to the speed-up manager.
 */
#include "game/stations/upgrades/StationUpgradePanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/upgrades/StationUpgradeSpeedUpManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/worldmap/base/StationUpgradeConditionProhibitManager.h"

namespace stations {

using State = StationUpgradePanelBlock::State;

// --- The view ---

void StationUpgradePanelBlock::Set(const std::string& name, const std::string& level) {
    _stationName->SetText(name), _levelText->SetText(level);
}
void StationUpgradePanelBlock::ShowState(State state) {
    _ordinaryPanel->SetActive(state == State::Ordinary), _upgradeNowPanel->SetActive(state == State::UpgradeNow);
    _maxLevelPanel->SetActive(state == State::MaxLevel);
}
void StationUpgradePanelBlock::ShowRemaining(const std::string& time, bool canSpeedUp) {
    _remainingText->SetText(time);
    _speedUpButton->Object().SetActive(canSpeedUp);
}
void StationUpgradePanelBlock::Listen(engine::Callback<> onUpgrade, engine::Callback<> onSpeedUp) {
    _upgradeButton->Listen(std::move(onUpgrade)), _speedUpButton->Listen(std::move(onSpeedUp));
}
void StationUpgradePanelBlock::Unlisten() { _upgradeButton->Unlisten(), _speedUpButton->Unlisten(); }

StationUpgradePanelBlock& StationUpgradePanelView::SetBlock(const std::string& kind) {
    // Starts from the first block, so there must be at least one. A later match replaces an
    // earlier one.
    StationUpgradePanelBlock* current = _blocks.front().Get();
    for (const auto& block : _blocks)
        if (block->StationKind == kind) current = block.Get();
    for (const auto& block : _blocks) block->Object().SetActive(block == current);
    return *current;
}

// --- Its manager ---

void StationUpgradePanelManager::Init(StationInstance& station) {
    _instance = &station;
    _block = &_view->SetBlock(station.Kind());
    // Levels count from 0 inside and from 1 on screen: Level() 0 is shown as 1.
    _block->Set(_localization.Get(station.Name(), "Name"),
                _localization.GetText("Crafting.Level", station.Level() + 1));
}
void StationUpgradePanelManager::Listen() {
    _isOpen = true;
    _block->Listen({this, &StationUpgradePanelManager::OnUpgrade},
                   {this, [this] { _speedUpManager.SpeedUpWindowShow(*_instance); }});
    // Drawn now, so the panel doesn't show an old state until the next Tick.
    ShowUpgradeState();
}
void StationUpgradePanelManager::Unlisten() {
    // The flag is cleared in the same step as it is read, so a second call does nothing.
    if (std::exchange(_isOpen, false) && _block) _block->Unlisten();
}
void StationUpgradePanelManager::Tick() {
    if (!_isOpen || !_instance || _clock.Real() < _next) return;
    _next = _clock.Real() + 1;
    ShowUpgradeState();
}
void StationUpgradePanelManager::ShowUpgradeState() {
    const app::LongEntry* timer = _instance->Entry("ProcessCount");
    // A missing entry and a timer id of 0 both mean that no improvement runs.
    const float left = timer && timer->Value ? _gameTimer.GetRemainingTime(static_cast<int>(timer->Value)) : 0;
    if (left > 0) {
        // The speed-up button needs more than the set minimum: if that is 30 seconds, it shows at
        // 31 and is gone at 30. Fractions are dropped for the text, so 90.7 seconds read as 90.
        _block->ShowRemaining(framework::TimeUtil::GetHMS(static_cast<int>(left)),
                              left > static_cast<float>(_extraSettings.StationMinSecondForUpgrade));
        return _block->ShowState(State::UpgradeNow);
    }
    // With three upgrades, levels 0, 1 and 2 can still be improved, and 3 is the last.
    const bool isLast = _instance->Level() >= static_cast<int>(_instance->Upgrades().size());
    _block->ShowState(isLast ? State::MaxLevel : State::Ordinary);
}
void StationUpgradePanelManager::OnUpgrade() {
    // The level asked for is the next one as counted on screen: Level() 0 is shown as 1, so the
    // check gets 2. The panel opens only if the check returns false.
    if (!_conditions.OpenProhibitWindow(_instance->Name(), _instance->Level() + 2)) _openStationUpgradePanel.Fire(true);
}

}  // namespace stations

COMPONENT(stations::StationUpgradePanelBlock)
COMPONENT(stations::StationUpgradePanelView)
SERVICE(stations::StationUpgradePanelManager)
