#pragma once
// While the player is away, short notes call him back: on the next evenings, and when something is done.

#include "engine/time/Value.h"
#include "game/menus/reminders/PushSource.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class ApplicationProxy;
}
namespace engine {
class App;
class Clock;
class Random;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace menus {

struct IPushWrapper;

struct PushSystemNeeds {
    using FromContainer = void;
    IPushWrapper& _pushWrapper;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    app::ApplicationProxy& _applicationProxy;
    engine::App& _app;
    engine::Clock& _clock;
    engine::Random& _random;
};

// Schedules all of them when the game is folded away, and takes them back when the player returns.
class PushSystem final : public engine::Implements<IPushSystem, engine::IInitializable>, PushSystemNeeds {
public:
    static constexpr int FIRST_DAY_ID = 100, SECOND_DAY_ID = 101;

    explicit PushSystem(PushSystemNeeds needs) : PushSystemNeeds(needs) {}
    void Initialize() override;
    void AddSource(ISourceForPush& source) override;

private:
    void OnApplicationFold(bool folded);
    void CreatePushes();
    void CreateDayPush(int days, int id, const std::string& key);
    std::vector<engine::Ref<ISourceForPush>> _sources;
};

}  // namespace menus
