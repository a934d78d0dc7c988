#pragma once
// The windows that ask a dead player how he wants to come back. They take one choice, and carry it out in one frame.

#include "game/player/death/GameOverViews.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AdvertiseShow;
}
namespace app {
class PlayerManager;
class StatisticsManager;
}  // namespace app
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace money {
struct CoinsSub;
struct ISubscriptionState;
}  // namespace money
namespace ui {
class WindowsController;
}

namespace player {

class BreakItemsAfterRespawn;
class DeathController;
class RespawnWindowManager;
class StatusesSettings;
class WatchBuyForVideoSaver;
class WatchManager;
struct IHealth;

struct GameOverNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    framework::IDataService& _dataService;
    app::PlayerManager& _playerManager;
    RespawnWindowManager& _respawnManager;
    StatusesSettings& _statusesSettings;
    money::ISubscriptionState& _subscription;
    // A scene without a raft has none of these.
    DeathController* _death;
    BreakItemsAfterRespawn* _breakItems;
    IHealth* _health;
};

class GameOverManager : public engine::Extends<ui::AbstractWindowManager, ui::IOpen<engine::Callback<>>>,
                        protected GameOverNeeds {
public:
    void Open(engine::Callback<> onRespawn) override { _onExit = std::move(onRespawn); }
    void Show() override;

protected:
    GameOverManager(GameOverView* view, GameOverNeeds needs) : Extends(view), GameOverNeeds(needs), _window(view) {}
    void OnFree();
    void Choose(const std::string& source, engine::Callback<> carryOut);         // when the window has faded
    void Finish(const std::string& source, const engine::Callback<>& carryOut);  // pays, records the choice and goes on
    bool IsTutorialDone() const;
    bool _isChosen = false;

private:
    std::string Reason() const;
    void EndTutorial();
    const engine::Ref<GameOverView> _window;
    engine::Callback<> _onExit;
};

class StatisticsWindowManager final : public GameOverManager {
public:
    StatisticsWindowManager(StatisticsWindowView* view, GameOverNeeds needs, WatchManager& watches,
                            app::StatisticsManager& statistics, ui::WindowsController& windows)
        : GameOverManager(view, needs),
          _view(view),
          _watchManager(watches),
          _statisticsManager(statistics),
          _windows(windows) {}
    void Show() override;
    void Listen() override;

private:
    void OnPaid();
    std::string GameTime() const;
    const engine::Ref<StatisticsWindowView> _view;
    WatchManager& _watchManager;
    app::StatisticsManager& _statisticsManager;
    ui::WindowsController& _windows;
    bool _withWatchBuyWindow = false;  // the watch isn't an old one
};

class StatisticsWindowManager2 final : public GameOverManager {
public:
    StatisticsWindowManager2(StatisticsWindowView2* view, GameOverNeeds needs, WatchManager& watches,
                             WatchBuyForVideoSaver& videos, ads::AdvertiseShow& advertiseShow,
                             money::CoinsSub& coinsSub)
        : GameOverManager(view, needs),
          _view(view),
          _watchManager(watches),
          _watchBuyForVideoSaver(videos),
          _advertiseShow(advertiseShow),
          _coinsSub(coinsSub) {}
    void Show() override;
    void Listen() override;

private:
    static constexpr int COST = 50;  // in dublons
    RespawnButtonType GetRespawnType() const;
    void OnPaid();
    void Respawn(const std::string& type);
    const engine::Ref<StatisticsWindowView2> _view;
    WatchManager& _watchManager;
    WatchBuyForVideoSaver& _watchBuyForVideoSaver;
    ads::AdvertiseShow& _advertiseShow;
    money::CoinsSub& _coinsSub;
    RespawnButtonType _shown = RespawnButtonType::Free;  // what he sees holds until he has chosen
};

}  // namespace player
