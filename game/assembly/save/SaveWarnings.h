#pragma once
#include "engine/container/Container.h"

#include <string>

namespace app {
struct LoadingEnd;
}
namespace engine {
class Clock;
class KeyValueStore;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace ui {
struct AlertsWithOwnDataShow;
}

namespace assembly {

struct SaveWarningsNeeds {
    using FromContainer = void;
    engine::KeyValueStore& _store;
    engine::Clock& _clock;
    framework::LocalizationManager& _localization;
    ui::AlertsWithOwnDataShow& _alertsShow;
    app::LoadingEnd& _loadingEnd;
};

// Tells the player when his raft comes from an older save, and when the disk keeps nothing. Once he stands on his raft,
// the save is good, and a copy of it is kept.
class SaveWarnings final : public engine::Implements<>, SaveWarningsNeeds {
public:
    explicit SaveWarnings(SaveWarningsNeeds needs);

private:
    void OnLoaded();
    void OnRefusing(bool refuses);
    void Tell(const std::string& text);
};

}  // namespace assembly
