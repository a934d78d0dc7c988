#pragma once
#include "engine/container/Container.h"

namespace ads {
class AnalyticsManager;
class AnalyticsRaft;
}  // namespace ads
namespace engine {
class App;
}
namespace framework {
struct IDataService;
struct ILocalizationLanguage;
}  // namespace framework
namespace ui {
class WindowsController;
}

namespace app {

class PlayerManager;
struct StatisticsAdd;

struct SplashInitSystemNeeds {
    using FromContainer = void;
    ui::WindowsController& _windowsController;
    framework::IDataService& _dataService;
    PlayerManager& _playerManager;
    ads::AnalyticsManager& _analyticsManager;
    ads::AnalyticsRaft& _analyticsRaft;
    StatisticsAdd& _statisticsAdd;
    framework::ILocalizationLanguage& _localization;
    engine::App& _app;
};

// The first steps of a run: reports it, notices an update of the game, sets the player's language and opens the splash.
class SplashInitSystem final : public engine::Implements<engine::IInitializable>, SplashInitSystemNeeds {
public:
    static constexpr const char* SAVE_VERSION = "save.version.game";

    explicit SplashInitSystem(SplashInitSystemNeeds needs);
    void Initialize() override;

private:
    void CheckUpdateGame();
    void SetLanguage();
};

}  // namespace app
