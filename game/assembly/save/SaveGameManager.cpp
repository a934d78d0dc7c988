#include "game/assembly/save/SaveGameManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/device/App.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/save/Snapshot.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/sky/WorldTimeManager.h"

namespace assembly {
namespace {

constexpr double period = 15;  // seconds between saves

app::Status Saved(const player::IStatus& status) {
    return {status.Value(), status.TimerAdv, status.Timer, status.CurrentAlertStep};
}

}  // namespace

SaveGameManager::SaveGameManager(SaveGameManagerNeeds needs)
    : SaveGameManagerNeeds(needs), _movement(_body), _previous(_clock.Real()), _counted(_previous) {
    _unloadLevel.Listen(this, &SaveGameManager::Dispose);
    _pause.Listen(this, &SaveGameManager::OnPause);
    _disposable.Add(_snapshot.Listen(this, &SaveGameManager::OnSnapshot));
}

void SaveGameManager::Initialize() {
    _disposable.Add(_applicationProxy.OnAppFoldWithoutAd().Watch(this, [this](bool folded) {
        if (!folded) return void(_counted = _clock.Real());
        engine::Log("[SaveGameManager] save on quit");
        Save();
    }));
}
void SaveGameManager::Dispose() {
    Save();
    _unloadLevel.Unlisten(this);
    _pause.Unlisten(this);
    _disposable.Clear();
}
void SaveGameManager::OnPause(bool) { _previous = _clock.Real() - period; }  // the next frame saves

void SaveGameManager::Tick() {
    if (_clock.Real() - _previous <= period) return;
    Save();
    _previous = _clock.Real();
}

void SaveGameManager::Save() {
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return;
    SavePosition(*player);
    if (app::SaveFlags::SandboxEnabled) return;
    if (!app::SaveFlags::NeedStatisticsWindow) {  // else nothing has been restored that could be saved
        player->Hunger = Saved(_playerStatus.Hunger());
        player->Thirst = Saved(_playerStatus.Thirst());
        _worldTimeManager.SaveTime(*player);
    }
    CountTime();
    _playerManager.Save();
    _characteristicManager.Save();
    _timeExit.Save();
    _statisticsManager.SaveLocal();
    if (!_playerManager.OldVersion()) _dataService.SetString("Save.Version", _app.Version);  // no update is under way
    _dataService.Save();
    _previous = _clock.Real();
}
void SaveGameManager::SavePosition(app::PlayerJson& player) {
    if (_movement && _scenes.IsSceneActive("Game") && !_movement->IsOutRaftNow())
        player.Position = _movement->LocalPosition();
}
void SaveGameManager::CountTime() {
    const int seconds = static_cast<int>(_clock.Real() - _counted);
    if (seconds < 1) return;
    _counted += seconds;
    _statisticsManager.AddPlayerTime(seconds);
}

// What passes with time alone, such as clocks and steps, waits for the next Save.
void SaveGameManager::OnSnapshot() {
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (app::SaveFlags::NeedStatisticsWindow || !player) return;
    auto save = [](const player::IStatus& status, app::Status& saved) {
        if (status.Value() != saved.Value) saved = Saved(status);
    };
    save(_playerStatus.Hunger(), player->Hunger);
    save(_playerStatus.Thirst(), player->Thirst);
}

}  // namespace assembly

SERVICE(assembly::SaveGameManager)
