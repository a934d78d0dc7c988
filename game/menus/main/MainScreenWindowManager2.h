#pragma once
#include "engine/time/Value.h"
#include "game/app/settings/AbTestManager.h"
#include "game/ui/windows/WindowManager.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ads {
class AnalyticsRaft;
class AttributionAnalyticsController;
}  // namespace ads
namespace app {
class GameSettings;
class PlayerManager;
class ResourceManager;
}  // namespace app
namespace engine {
class Resources;
}
namespace framework {
class LocalizationManager;
}
namespace money {
struct ISubscriptionState;
}

namespace menus {

struct IStartGameService;
class MainScreenPauseManager;
class MainScreenWindow2;
class SidePanelManager;

class MainScreenWindowManager2Transitions final : public engine::Implements<> {
public:
    explicit MainScreenWindowManager2Transitions(ui::WindowsController& windows)
        : Settings(windows.Window<MainScreenPauseManager>()) {}
    const ui::OpenSignal<> Settings;
};

struct MainScreenWindowManager2Needs {
    using FromContainer = void;
    MainScreenWindowManager2Transitions& _transitions;
    SidePanelManager& _sidePanel;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    framework::UnloadLevel& _unloadLevel;
    ui::WindowsController& _windows;
    app::PlayerManager& _playerManager;
    money::ISubscriptionState& _subscription;
    app::GameSettings& _gameSettings;
    IStartGameService& _startGame;
    app::AbTestManager& _abTests;
    ads::AttributionAnalyticsController& _attribution;
    app::ResourceManager& _resources;
    engine::Resources& _content;
};

// Routes what the player chooses in the menu.
class MainScreenWindowManager2 final
    : public engine::Extends<ui::WindowManager<MainScreenWindow2>, engine::IDisposable>,
      MainScreenWindowManager2Needs {
public:
    static constexpr int GUNFIGHT_LEVEL_UNLOCK = 10;
    using Transitions = MainScreenWindowManager2Transitions;

    MainScreenWindowManager2(MainScreenWindow2* window, MainScreenWindowManager2Needs needs);
    void Show() override;
    void Listen() override;
    void Unlisten() override;
    void Dispose() override;

private:
    void UpdateView();
    void SetIcons();
    bool GunfightIsUnlocked() const;
    void OnPlay();
    void PostStart();
    void OnPlayRaft();
    void OnGunFight();
    void OnSettings();
    void ShowProWindow(const std::string& placement);
    void ShowSubscription();

    int _currentLevel = 1;
    bool _isOpening = false;
    const app::AbTestGroupName _subAbTest;
    engine::Bag _disposable;
};

}  // namespace menus
