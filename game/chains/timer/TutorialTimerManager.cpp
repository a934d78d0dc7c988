#include "game/chains/timer/TutorialTimerManager.h"

#include "engine/scene/Installer.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/tables/Table.h"
#include "game/framework/time/TimeProviders.h"

namespace chains {

void TutorialTimerManager::Initialize() {
    Unpause();  // the game was away until now
    _application.OnAppFoldWithoutAd().OnChange(this, [this](bool folded) { folded ? Pause() : Unpause(); });
    _statisticsHappened.Listen(this, &TutorialTimerManager::HandleStatistics);
}

TutorialSegment* TutorialTimerManager::Running() const {
    for (TutorialSegment* segment : {&_data->Segment2, &_data->Segment1})
        if (segment->StartTick >= 0) return _data->Segment2.EndTick < 0 ? segment : nullptr;
    return nullptr;
}

void TutorialTimerManager::Pause() {
    TutorialSegment* running = Running();
    if (!running) return;
    running->PauseTick = _ticks.GetTick();
    ++running->SessionN;
    _data.Save();
}
// Without a noted pause (a crash, a kill) nobody knows how long it was; and each pause counts once.
void TutorialTimerManager::Unpause() {
    TutorialSegment* running = Running();
    if (!running || running->PauseTick < 0) return;
    running->Adjustment += _ticks.GetTick() - std::exchange(running->PauseTick, -1);
    _data.Save();
}

void TutorialTimerManager::HandleStatistics(const std::string& key, int) {
    TutorialSegment &first = _data->Segment1, &second = _data->Segment2;
    if (second.EndTick >= 0) return;
    const std::int64_t now = _ticks.GetTick();
    if (key == _settings.CrashRaftEvent && first.StartTick < 0) {
        first.StartTick = now;
    } else if (key == _settings.TakeoffEvent && first.StartTick >= 0) {
        first.EndTick = second.StartTick = now;
    } else if (key == _settings.LandingEvent && second.StartTick >= 0) {
        second.EndTick = now;
        Report();
    } else {
        return;
    }
    _data.Save();
}

void TutorialTimerManager::Report() const {
    const TutorialSegment &first = _data->Segment1, &second = _data->Segment2;
    _analytics.TutorialTime(
        _ticks.ConvertToSecond(first.EndTick - first.Adjustment - first.StartTick), first.SessionN,
        _ticks.ConvertToSecond(second.EndTick - first.StartTick - first.Adjustment - second.Adjustment),
        second.SessionN);
}

class TutorialTimerInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<TutorialTimerSettings>();
        Bind<TutorialTimerManager>();
    }
};

}  // namespace chains

SERVICE(chains::TutorialTimerManager)
TABLE(chains::TutorialTimerSettings, "TutorialTimerSettings")
INSTALLER_OF("Game", chains::TutorialTimerInstaller)
