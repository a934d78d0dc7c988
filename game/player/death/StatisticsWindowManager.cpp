#include "game/player/death/StatisticsWindowManager.h"

#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/player/death/BreakItemsAfterRespawn.h"
#include "game/player/death/DeathController.h"
#include "game/player/death/RespawnWatchFrom.h"
#include "game/player/death/RespawnWindowManager.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"

namespace player {
namespace {

constexpr const char* TutorialKey = "GameOver.Tutorial.Done";

}  // namespace

class WatchBuyManager;

bool GameOverManager::IsTutorialDone() const { return _dataService.GetBool(TutorialKey, false); }
void GameOverManager::EndTutorial() { _dataService.SetBool(TutorialKey, true); }

std::string GameOverManager::Reason() const {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    const std::string text = _localization.Get("GameOver.Reason", player ? player->Death : "");
    return text == framework::LocalizationManager::EXEPTION ? _localization.Get("GameOver.Reason.Unknown") : text;
}

void GameOverManager::Show() {
    _isChosen = false;
    const DeathRecord record = _death ? _death->Record() : DeathRecord();
    const float maxHealth = _health ? _health->GetMax() : 100;
    std::vector<items::CellData> things;
    for (const auto* cells : {&record.Belt, &record.Equipment, &record.Backpack})
        std::copy_if(cells->begin(), cells->end(), std::back_inserter(things),
                     [](auto& cell) { return !cell.U.empty(); });
    const bool isSubscriber = _subscription.HasSubscription();
    const Respawn& free =
        *_statusesSettings.GetRespawn(isSubscriber ? app::RespawnType::Subscription : app::RespawnType::Free);
    _window->ShowOffer({.Reason = Reason(),
                        .Things = std::move(things),
                        .FreeDurability = isSubscriber ? 1 : 1 - static_cast<float>(free.BrokenItemsPercent) / 100,
                        .MaxHealth = maxHealth,
                        .FreeHealth = maxHealth * free.Health,
                        .FreeHunger = static_cast<float>(free.Hunger),
                        .FreeThirst = static_cast<float>(free.Thirst),
                        .Tutorial = IsTutorialDone() ? "" : _localization.Get("GameOver.Tutorial.Step3")});
    Extends::Show();
}

void GameOverManager::Choose(const std::string& source, engine::Callback<> carryOut) {
    if (std::exchange(_isChosen, true)) return;
    _window->HideWindow({this, [this, source, carryOut = std::move(carryOut)] { Finish(source, carryOut); }});
}
void GameOverManager::Finish(const std::string& source, const engine::Callback<>& carryOut) {
    _isChosen = true;
    RespawnWatchFrom = source;
    EndTutorial();
    carryOut();
    _onExit();
}

void GameOverManager::OnFree() {
    if (_subscription.HasSubscription())
        Choose("Subscription", {this, [this] { _respawnManager.OnSubscription(); }});
    else
        Choose("Free", {this, [this] {
                            if (_breakItems) _breakItems->Break();
                            _respawnManager.OnNewGame();
                        }});
}

// --- Paid with a watch ---

void StatisticsWindowManager::Show() {
    _view->SetTime(_localization.Get("GameOver.Days"), GameTime());
    _view->SetWatch(_watchManager.Watch());
    GameOverManager::Show();
}
void StatisticsWindowManager::Listen() {
    _view->SetWatch(_watchManager.Watch());  // he may have bought some
    _view->Listen({this, [this] { OnFree(); }}, {this, &StatisticsWindowManager::OnPaid});
}

std::string StatisticsWindowManager::GameTime() const {
    const int seconds = engine::RoundToInt(_statisticsManager.Get("player.gameTime"));
    const int days = seconds / 86400, hours = seconds / 3600 % 24;
    const auto part = [this](int value, const char* unit) {
        return engine::ToText(value) + _localization.Get("Time", unit);
    };
    std::string text;
    if (days) text += part(days, "D") + " ";
    if (days || hours) text += part(hours, "H") + " ";
    return text + part(seconds / 60 % 60, "M") + " " + part(seconds % 60, "S");
}

void StatisticsWindowManager::OnPaid() {
    if (_isChosen) return;
    if (!_watchManager.IsWatchEnough()) {
        _withWatchBuyWindow = true;
        return _windows.Window<WatchBuyManager>().Fire();
    }
    Choose(_withWatchBuyWindow ? std::string(RespawnWatchFrom) : "inventory",
           {this, [this] {
                _watchManager.GetWatchForResurrection();
                _respawnManager.OnPaid();
            }});
}

// --- Free, for a watch, for a video, for dublons ---

void StatisticsWindowManager2::Show() {
    _shown = GetRespawnType();
    _view->SetPaidButtonType(_shown);
    GameOverManager::Show();
}
void StatisticsWindowManager2::Listen() {
    _view->Listen({this, [this] { OnFree(); }}, {this, &StatisticsWindowManager2::OnPaid});
}

RespawnButtonType StatisticsWindowManager2::GetRespawnType() const {
    if (!IsTutorialDone()) return RespawnButtonType::Free;
    if (_watchManager.IsWatchEnough()) return RespawnButtonType::Watch;
    return _watchBuyForVideoSaver.CanVideoShow() ? RespawnButtonType::Video : RespawnButtonType::Hard;
}

void StatisticsWindowManager2::OnPaid() {
    if (_isChosen) return;
    switch (_shown) {
        case RespawnButtonType::Free:
            return Respawn("Free");
        case RespawnButtonType::Watch:
            _watchManager.GetWatchForResurrection();
            return Respawn("Watch");
        case RespawnButtonType::Video:
            return _advertiseShow.ShowVideo("WatchWindow", {this, [this] {
                                                                if (_isChosen) return;
                                                                _watchBuyForVideoSaver.IncShow();
                                                                Respawn("Video");
                                                            }});
        case RespawnButtonType::Hard:
            return _coinsSub.Fire({.Type = money::CoinsType::Hard,
                                   .Quantity = COST,
                                   .Placement = "WatchWindow",
                                   .OnSuccessful = {this, [this] { Respawn("Hard"); }}});
    }
}

// Runs at once: it is paid.
void StatisticsWindowManager2::Respawn(const std::string& type) {
    if (_isChosen) return;
    Finish("paid_" + type, {this, [this] { _respawnManager.OnPaid(); }});
}

}  // namespace player

TRAIT(player::StatisticsWindowManager, ui::RequiredPauseSettings())
TRAIT(player::StatisticsWindowManager2, ui::RequiredPauseSettings())
SERVICE(player::StatisticsWindowManager)
SERVICE(player::StatisticsWindowManager2)
