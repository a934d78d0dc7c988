#include "game/app/assets/MockDownloadSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/framework/routines/RoutineRunner.h"

namespace app {
namespace {

engine::Routine Play(MockDownloadSettings& settings, engine::Random& random, ProgressInfo& info,
                     engine::Signal<bool>& done) {
    if (!settings.IsDownloaded) {
        info.SetState(ProgressState::Downloading);
        info.Total = settings.DownloadSize;
        while (info.Current() < info.Total) {
            co_await engine::Seconds(1);
            info.SetCurrent(info.Current() + random.Int(0, settings.MaxDownloadSpeed));
        }
    }
    if (!settings.IsExtracted) {
        info.SetState(ProgressState::Extracting);
        info.Total = 3;
        for (int step = 1; step <= info.Total; ++step) {
            co_await engine::Seconds(settings.ExtractTime);
            info.SetCurrent(step);
        }
    }
    if (!settings.IsLoaded) {
        info.SetState(ProgressState::Loading);
        info.Total = 1;
        co_await engine::Seconds(settings.LoadingTime);
        info.SetCurrent(1);
    }
    info.SetState(ProgressState::Done);
    done.Fire(true);
}

}  // namespace

void MockDownloadSystem::Download() { _routines.StartRoutine(Play(_settings, _random, _info, _onDone)); }

}  // namespace app

TABLE(app::MockDownloadSettings, "MockDownloadSettings")
SERVICE(app::MockDownloadSystem)
