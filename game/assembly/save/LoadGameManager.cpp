#include "game/assembly/save/LoadGameManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/assembly/migrations/UpdateChoice.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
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

bool UnnecessaryThing(const std::string& uid) {  // of seasons that are over
    static constexpr std::array<std::string_view, 9> list{"PumpkinSeed",      "Candle",          "Pumpkin",
                                                          "ChristmasToyStar", "ChristmasToyRed", "ChristmasToyYellow",
                                                          "ChristmasToyBlue", "TreeCone",        "Garland"};
    return std::find(list.begin(), list.end(), uid) != list.end();
}

void Refill(player::IStatus& status, int value) {
    status.SetValue(value);
    status.Timer = 0;
    status.TimerAdv = status.Period();
}
void Restore(player::IStatus& status, const app::Status& saved) {
    status.SetValue(saved.Value);
    status.Timer = saved.Timer;
    status.CurrentAlertStep = saved.Step;
    status.TimerAdv = saved.AdvTimer > 0 ? saved.AdvTimer : status.Period();
}

}  // namespace

void LoadGameManager::Load() {
    _pause.Fire(false);
    app::SaveFlags::NeedStatisticsWindow = false;
    if (_playerManager.IsNewPlayer()) {  // an update that gives up his old game may have left its things
        _scoreItemsForGameOver.ClearAllThingsInventory();
        _scoreItemsForGameOver.ClearAllThingsChest();
        ClearCountersOfLife();
        Create();
        return _saveGame.Save();
    }
    _playerManager.Load();
    app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) {
        Create();
        return _saveGame.Save();
    }
    if (player->IsDie) {
        app::SaveFlags::NeedStatisticsWindow = player->RespawnType == app::RespawnType::None;
        if (app::SaveFlags::NeedStatisticsWindow) return;
        Respawn(*player);
    } else {
        GoOn(*player);
    }
    ShowCoins(*player);
    _coinsInitializer.Refresh(*player);
    _worldTimeManager.SetTime(*player);
}

// --- A new game ---

void LoadGameManager::Create() {
    _mapEventsManager.Clear();
    const app::PlayerJson* old = _playerManager.GetPlayerJson();
    const int level = old ? old->Level : 0;
    app::PlayerJson& player = _playerManager.Create();
    _health.Respawn(app::RespawnType::NewGame, level);
    for (player::IStatus* status : {&_playerStatus.Hunger(), &_playerStatus.Thirst()}) Refill(*status, status->Start());
    PutStartItems(player);
    _playerBackpacksManager.Init();
    _newBuildProxyBuilder.LoadRaft();
    _playerPositionOnRaft.SetOnFreePosition();
    int& money = *menus::NewGameManager::Money;
    player.Dublon = money < 0 ? _startIngridients.StartDublons() : std::exchange(money, -1);
    _coinsInitializer.Initialize(player);
    _applyUpdateChanges.Apply();
    _isLoaded = true;
    ShowCoins(player);
    _statisticsInc.Fire("player.gameLaunch");
}

void LoadGameManager::PutStartItems(app::PlayerJson& player) {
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

void LoadGameManager::GoOn(app::PlayerJson& player) {
    _statisticsInc.Fire("player.gameLaunch");
    RestoreScales(player);
    _playerBackpacksManager.Init();
    _newBuildProxyBuilder.LoadRaft();
    _applyUpdateChanges.Apply();
    _isLoaded = true;
    if (!std::exchange(*app::SaveFlags::IsContinue, false))
        for (const char* scale : {player::PlayerStatus::HUNGER, player::PlayerStatus::THIRST})
            _characteristicChanged.Fire(std::string(scale) + ".forReturnedPlayers.on");
    player.RespawnType = app::RespawnType::None;
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::ManualRaftFly | app::EMechanic::RaftTakeOff))
        _statisticsInc.Fire("game.loading");
}

void LoadGameManager::RestoreScales(app::PlayerJson& player) {
    if (_health.GetCurrent() != 0) {
        _health.RefreshMax();
    } else {
        _health.Respawn(app::RespawnType::NewGame, player.Level);
        player.Hunger.Value = _playerStatus.Hunger().Start();
        player.Thirst.Value = _playerStatus.Thirst().Start();
    }
    Restore(_playerStatus.Hunger(), player.Hunger);
    Restore(_playerStatus.Thirst(), player.Thirst);
}

// --- The dead come back ---

void LoadGameManager::Respawn(app::PlayerJson& player) {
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
    ClearCountersOfLife();
    if (player.Death == "Fall")
        _recallManager.ReturnToRaft();
    else if (type != app::RespawnType::Watch && world::RecallManager::OnSurface)
        _recallManager.MoveToRecall();
    _statisticsInc.Fire("player.gameLaunch");
    _saveGame.Save();
    using enum creatures::AdaptiveDifficultyTypes;
    _adaptiveDifficultySignal.Fire(type == app::RespawnType::Free ? DeathFree : DeathPaid);
    if (type != app::RespawnType::Free) _statisticsInc.Fire("resurrect.for.watch");
    if (_skillsManager.SkillCount() == 0) _statisticsInc.Fire("player.respawn.no.skills.learned");
}

void LoadGameManager::SetStartStatuses(app::RespawnType type) {
    _health.Respawn(type, _playerManager.GetPlayerJson()->Level);
    if (const player::Respawn* row = _statusesSettings.GetRespawn(type)) {
        _characteristicManager.Load();
        for (auto [status, value] :
             {std::pair(&_playerStatus.Hunger(), row->Hunger), {&_playerStatus.Thirst(), row->Thirst}}) {
            Refill(*status, value);
            const player::ICharacteristic* scale = _characteristicManager.GetCharacteristic(status->Uid());
            if (scale && scale->Value() != value)
                _characteristicManager.Change(status->Uid(), {.Type = player::EffectType::increment,
                                                              .Goal = value,
                                                              .Value = value - scale->Value(),
                                                              .Source = "resurrection_video"});
        }
    }
    _saveGame.Save();
    if (type == app::RespawnType::Free)
        _windowsController.Window<player::VideoToRefillWindowManager, engine::Callback<>>().Fire(
            {this, [this] { SetStartStatuses(app::RespawnType::Watch); }});
}

void LoadGameManager::ClearCountersOfLife() {
    for (const char* key : {"player.gameTime", "player.enemyKills", "resource.collected.all"})
        _statisticsManager.ClearLocalEntry(key);
}
void LoadGameManager::ShowCoins(const app::PlayerJson& player) { _dublonRefresh.Fire(player.Dublon, player.Dublon); }

}  // namespace assembly

SERVICE(assembly::LoadGameManager)
