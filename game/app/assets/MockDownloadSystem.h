#pragma once
#include "game/app/assets/ExistResourcesDownloadSystem.h"
#include "game/framework/tables/Table.h"

namespace engine {
class Random;
}
namespace framework {
class RoutineRunner;
}

namespace app {

struct MockDownloadSettings final : framework::DownloadableScriptableObject {
    int DownloadSize = 50'000'000, MaxDownloadSpeed = 8'000'000;  // bytes, and bytes a second
    float ExtractTime = 1, LoadingTime = 1;                       // seconds for each step
    bool IsDownloaded = false, IsExtracted = false, IsLoaded = false;
    FIELDS(DownloadSize, MaxDownloadSpeed, ExtractTime, LoadingTime, IsDownloaded, IsExtracted, IsLoaded)
};

// Only pretends to download, so that the windows for it can be looked at.
class MockDownloadSystem final : public engine::Implements<IBundlesDownloadSystem> {
public:
    MockDownloadSystem(const engine::Clock& clock, MockDownloadSettings& settings, framework::RoutineRunner& routines,
                       engine::Random& random)
        : _settings(settings), _routines(routines), _random(random), _info(clock) {}
    bool IsInternetCheckRequired() const override { return true; }
    const engine::Signal<bool>& OnDone() const override { return _onDone; }
    ProgressInfo& Info() override { return _info; }
    void Download() override;

private:
    MockDownloadSettings& _settings;
    framework::RoutineRunner& _routines;
    engine::Random& _random;
    ProgressInfo _info;
    engine::Signal<bool> _onDone;
};

}  // namespace app
