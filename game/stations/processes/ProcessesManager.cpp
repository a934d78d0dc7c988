#include "game/stations/processes/ProcessesManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/time/TimeProviders.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/processes/ProcessesExtendedManager.h"
#include "game/stations/processes/ProcessesSettings.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/timed/ProductionSlots.h"
#include "game/ui/windows/WindowSignals.h"

#include <algorithm>

namespace stations {

void ProcessesManager::Initialize() {
    _endGameTimer.Listen(this, &ProcessesManager::OnEndTimer);
    _replaceSignals.ResetReplace.Listen(this, &ProcessesManager::RefreshProcesses);
    _subscription.SubscriptionChanged().Listen(this, [this](bool) { RefreshProcesses(); });
    RefreshProcesses();
}
int ProcessesManager::GetStartMax() const {
    return _settings.Start + _settings.StartBonusA + _settings.StartBonusB + _subscription.Reward().MoreProcesses;
}
int ProcessesManager::GetMaxFinish() const { return _settings.Finish; }
const std::vector<ProcessTimer>& ProcessesManager::GetOffers() const { return _settings.timers; }
void ProcessesManager::RefreshProcesses() {
    _data->Max = GetStartMax() + static_cast<int>(_data->PurchasedIds.size());
    Save();
}
void ProcessesManager::Save() {
    _data.Save();
    _refreshed.Fire(GetCurrent(), GetMax());
}

// --- Who is at work ---

void ProcessesManager::AddProcess(StationInstance& station) {
    if (std::ranges::count(_running, engine::Ref<StationInstance>(&station))) return;
    _running.push_back(&station);
    DropFinished();
    ShrinkExtended();
}
void ProcessesManager::RemoveProcess(StationInstance& station) {
    if (!std::erase(_running, engine::Ref<StationInstance>(&station))) return;
    DropFinished();
    ShrinkExtended();
}
bool ProcessesManager::IsLimit() {
    DropFinished();
    return GetCurrent() >= GetMax() + _extended.ProcessesPurchased();
}

bool ProcessesManager::IsAtWork(StationInstance& station) {
    if (station.Kind() == "Catcher" || station.Kind() == "LotteryBox") return false;
    if (station.Kind() != "Sequence") return ProductionSlots::IsAnyAtWork(station, _time.GetTicks());
    const SequenceVisit visit(*_queue, station);
    _queue->CheckEndCooking();
    return _queue->GetMainCellState() == SequenceStationCellState::Waiting;
}
void ProcessesManager::DropFinished() {
    std::erase_if(_running, [this](const auto& station) { return !station || !IsAtWork(*station); });
    Save();
}
// Bought process slots last only as long as so many processes run.
void ProcessesManager::ShrinkExtended() {
    const int over = std::max(GetCurrent() - GetMax(), 0);
    if (over != _extended.ProcessesPurchased()) _extended.Set(over);
}

// --- More for a time ---

void ProcessesManager::BuyProcess(int index) {
    if (GetMax() >= _settings.Finish) return;
    _dublons.DublonSubtract.Fire(_settings.timers.at(index).Cost, {this, [this, index] { OnPaid(index); }}, {},
                                 "buy_process");
}
void ProcessesManager::OnPaid(int index) {
    const int seconds = _settings.timers.at(index).Time;
    ++_data->Max;
    _data->PurchasedIds.push_back(
        {.Id = index, .TimerId = _gameTimer.Start(static_cast<float>(seconds), false, false)});
    _onBack.Fire();
    Save();
    _analytics.BuyProcess(seconds / 3600);
}
void ProcessesManager::OnEndTimer(int timer) {
    if (!std::erase_if(_data->PurchasedIds, [&](const auto& each) { return each.TimerId == timer; })) return;
    if (_data->Max > _settings.Start) --_data->Max;
    Save();
}

}  // namespace stations

SERVICE(stations::ProcessesManager)
