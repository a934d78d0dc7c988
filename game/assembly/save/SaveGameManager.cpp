#include "game/assembly/save/SaveGameManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/device/App.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/Snapshot.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/migrations/UpdateChoice.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/menus/newgame/NewGameManager.h"
#include "game/money/coins/CoinsInitializer.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/death/RespawnWatchFrom.h"
#include "game/player/death/ScoreItemsForGameOver.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/record/StartIngridients.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/player/skills/SkillsManager.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/worldmap/menumap/MapEventsManager.h"

#include <algorithm>
#include <array>
#include <string_view>

namespace player {
class VideoToRefillWindowManager;
}

namespace assembly {
namespace {

constexpr double period = 15;  // seconds between saves

bool UnnecessaryThing(const std::string& uid) {  // of seasons that are over
    static constexpr std::array<std::string_view, 9> list{"PumpkinSeed",      "Candle",          "Pumpkin",
                                                          "ChristmasToyStar", "ChristmasToyRed", "ChristmasToyYellow",
                                                          "ChristmasToyBlue", "TreeCone",        "Garland"};
    return std::find(list.begin(), list.end(), uid) != list.end();
}

app::Status Saved(player::IStatus& status) {
    return {status.Value(), status.TimerAdv, status.Timer, status.CurrentAlertStep};
}

}  // namespace

SaveGameManager::SaveGameManager(SaveGameManagerNeeds needs)
    : SaveGameManagerNeeds(needs),
      _movement(_body),
      _worldTime(_observerManager.GetObserver<float>("WorldTime")),
      _totalPlayerTime(_observerManager.GetObserver<float>("TotalPlayerTime")),
      _previous(_clock.Real()),
      _counted(_previous) {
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
    if (SavePause || _clock.Real() - _previous <= period) return;
    Save();
    _previous = _clock.Real();
}

void SaveGameManager::CountTime() {
    const int seconds = static_cast<int>(_clock.Real() - _counted);
    if (seconds < 1) return;
    _counted += seconds;
    _statisticsManager.AddPlayerTime(seconds);
}

template <class F>
void SaveGameManager::EachScale(F call) {
    app::PlayerJson& player = *GetPlayer();
    call(_playerStatus.Hunger(), player.Hunger);
    call(_playerStatus.Thirst(), player.Thirst);
}

// What passes with time alone, such as clocks and steps, waits for the next Save.
void SaveGameManager::OnSnapshot() {
    if (NeedStatisticsWindow || !GetPlayer()) return;
    EachScale([](player::IStatus& status, app::Status& saved) {
        if (status.Value() != saved.Value) saved = Saved(status);
    });
}

void SaveGameManager::Save() {
    app::PlayerJson* player = GetPlayer();
    if (SavePause || !player) return;
    SavePlayerPosition(*player);
    if (SandboxEnabled) return;
    if (!NeedStatisticsWindow) {  // else nothing has been restored that could be saved
        EachScale([](player::IStatus& status, app::Status& saved) { saved = Saved(status); });
        player->CurrentWorldTime = _worldTime->Value();
        player->TotalPlayerTime = _totalPlayerTime->Value();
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
void SaveGameManager::SavePlayerPosition(app::PlayerJson& player) {
    if (_movement && _scenes.IsSceneActive("Game") && !_movement->IsOutRaftNow())
        player.Position = _movement->LocalPosition();
}

void SaveGameManager::Load() {
    _pause.Fire(false);
    NeedStatisticsWindow = false;
    if (_playerManager.IsNewPlayer()) {
        ClearAfterRespawn(app::RespawnType::NewGame);
        Create();
        return Save();
    }
    _playerManager.Load();
    app::PlayerJson* player = GetPlayer();
    if (!player) {
        Create();
        return Save();
    }
    if (player->IsDie) {
        NeedStatisticsWindow = player->RespawnType == app::RespawnType::None;
        if (NeedStatisticsWindow) return;
        Respawn();
    } else {
        Loading();
        player->RespawnType = app::RespawnType::None;
        if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::ManualRaftFly | app::EMechanic::RaftTakeOff))
            _statisticsInc.Fire("game.loading");
    }
    ShowCoins();
    _coinsInitializer.Refresh(*player);
    _worldTimeManager.SetTime(*player);
}

// --- A new game ---

void SaveGameManager::Begin() {
    _mapEventsManager.Clear();
    const int level = GetPlayer() ? GetPlayer()->Level : 0;
    _playerManager.Create();
    _health.Respawn(app::RespawnType::NewGame, level);
    EachScale([](player::IStatus& status, app::Status&) {
        status.SetValue(status.Start());
        status.Timer = 0;
        status.TimerAdv = status.Period();
    });
}

void SaveGameManager::Create() {
    Begin();
    LoadSavedItems();
    app::PlayerJson& player = *GetPlayer();
    _worldTimeManager.SetTime(player);
    _playerBackpacksManager.Init();
    _newBuildProxyBuilder.LoadRaft();
    _playerPositionOnRaft.SetOnFreePosition();
    int& money = *menus::NewGameManager::Money;
    player.Dublon = money < 0 ? _startIngridients.StartDublons() : std::exchange(money, -1);
    _coinsInitializer.Initialize(player);
    _applyUpdateChanges.Apply();
    _isLoaded = true;
    ShowCoins();
    _statisticsInc.Fire("player.gameLaunch");
}
void SaveGameManager::CreateSandbox() {
    Begin();
    _worldTimeManager.SetTime(*GetPlayer());
}

void SaveGameManager::LoadSavedItems() {
    const auto belt = _containersFactory.Cell({.Uid = "Belt", .Size = 4}),
               equipment = _containersFactory.Cell({.Uid = "Equipment", .Size = 4}),
               backpack = _containersFactory.Cell({.Uid = "Backpack", .Size = 10, .Resizable = true});
    auto put = [](const items::CellContainer& container, int cell, const items::Ingredient& each) {
        container.Put(cell, each.Thing.Uid, each.Amount, each.Durability, each.Rare);
    };
    int next = std::max(backpack.Empty(), 0);  // what leads beyond the last cell isn't put
    for (const items::Ingredient& each : _startIngridients.Backpack()) put(backpack, next++, each);
    for (int cell = 0; const items::Ingredient& each : _startIngridients.Belt()) put(belt, cell++, each);
    for (const items::Ingredient& each : _startIngridients.Equipment()) {
        const items::Item* item = _items.Get(each.Thing);
        const int cell = item ? static_cast<int>(item->Kind) - static_cast<int>(items::ThingClass::Hat) : -1;
        if (cell >= 0 && cell < 4 && equipment.Cells()[static_cast<std::size_t>(cell)].IsEmpty())
            put(equipment, cell, each);
    }

    app::PlayerJson& player = *GetPlayer();
    player.SavedItems.emplace();
    const std::optional<app::PlayerJson> stored = _playerManager.LoadData();
    if (!stored) return;
    if (stored->SavedItems) {
        player.Level = stored->Level;
        player.Name = stored->Name;
        for (const items::Ingredient& each : *stored->SavedItems)
            if (!UnnecessaryThing(each.Thing.Uid)) backpack.Put(next++, each.Thing.Uid, each.Amount);
    }
    player.Dublon = stored->Dublon;
}

// --- The living go on ---

void SaveGameManager::Loading() {
    _statisticsInc.Fire("player.gameLaunch");
    LoadStatuses();
    _playerBackpacksManager.Init();
    _newBuildProxyBuilder.LoadRaft();
    _applyUpdateChanges.Apply();
    _isLoaded = true;
    if (!IsContinue)
        for (const char* scale : {player::PlayerStatus::HUNGER, player::PlayerStatus::THIRST})
            _characteristicChanged.Fire(std::string(scale) + ".forReturnedPlayers.on");
    IsContinue = false;
}

void SaveGameManager::LoadStatuses() {
    app::PlayerJson& player = *GetPlayer();
    if (_health.GetCurrent() != 0) {
        _health.RefreshMax();
    } else {
        _health.Respawn(app::RespawnType::NewGame, player.Level);
        EachScale([](player::IStatus& status, app::Status& saved) { saved.Value = status.Start(); });
    }
    EachScale([](player::IStatus& status, app::Status& saved) {
        status.SetValue(saved.Value);
        status.Timer = saved.Timer;
        status.CurrentAlertStep = saved.Step;
        status.TimerAdv = saved.AdvTimer > 0 ? saved.AdvTimer : status.Period();
    });
}

// --- The dead come back ---

void SaveGameManager::Respawn() {
    app::PlayerJson& player = *GetPlayer();
    const app::RespawnType type = player.RespawnType;
    if (!std::exchange(_isLoaded, true)) {  // the game was closed while he chose
        _worldTimeManager.SetTime(player);
        _playerBackpacksManager.Init();
        _applyUpdateChanges.Apply();
        _newBuildProxyBuilder.LoadRaft();
    }
    _analyticsRaft.SendResurrectionEvent(type, player.Death, player::RespawnWatchFrom);
    SetStartStatuses(type);
    player.IsDie = false;
    player.ToCharacteristic = true;
    ClearAfterRespawn(type);
    if (player.Death == "Fall")
        _recallManager.ReturnToRaft();
    else if (type != app::RespawnType::Watch && world::RecallManager::OnSurface)
        _recallManager.MoveToRecall();
    _statisticsInc.Fire("player.gameLaunch");
    Save();
    using enum creatures::AdaptiveDifficultyTypes;
    _adaptiveDifficultySignal.Fire(type == app::RespawnType::Free ? DeathFree : DeathPaid);
    if (type != app::RespawnType::Free) _statisticsInc.Fire("resurrect.for.watch");
    if (_skillsManager.SkillCount() == 0) _statisticsInc.Fire("player.respawn.no.skills.learned");
}

void SaveGameManager::SetStartStatuses(app::RespawnType type) {
    _health.Respawn(type, GetPlayer()->Level);
    if (const player::Respawn* row = _statusesSettings.GetRespawn(type)) {
        _characteristicManager.Load();
        for (auto [status, value] :
             {std::pair(&_playerStatus.Hunger(), row->Hunger), {&_playerStatus.Thirst(), row->Thirst}}) {
            status->SetValue(value);
            status->Timer = 0;
            status->TimerAdv = status->Period();
            const player::ICharacteristic* scale = _characteristicManager.GetCharacteristic(status->Uid());
            if (scale && scale->Value() != value)
                _characteristicManager.Change(status->Uid(), {.Type = player::EffectType::increment,
                                                              .Goal = value,
                                                              .Value = value - scale->Value(),
                                                              .Source = "resurrection_video"});
        }
    }
    Save();
    if (type == app::RespawnType::Free)
        _windowsController.Window<player::VideoToRefillWindowManager, engine::Callback<>>().Fire(
            {this, [this] { SetStartStatuses(app::RespawnType::Watch); }});
}

void SaveGameManager::ClearAfterRespawn(app::RespawnType type) {
    if (type == app::RespawnType::NewGame) {
        _scoreItemsForGameOver.ClearAllThingsInventory();
        _scoreItemsForGameOver.ClearAllThingsChest();
    }
    for (const char* key : {"player.gameTime", "player.enemyKills", "resource.collected.all"})
        _statisticsManager.ClearLocalEntry(key);
}

void SaveGameManager::ShowCoins() { _dublonRefresh.Fire(GetPlayer()->Dublon, GetPlayer()->Dublon); }
app::PlayerJson* SaveGameManager::GetPlayer() { return _playerManager.GetPlayerJson(); }
void SaveGameManager::LoadRaft() { _newBuildProxyBuilder.LoadRaft(); }

}  // namespace assembly

SERVICE(assembly::SaveGameManager)
