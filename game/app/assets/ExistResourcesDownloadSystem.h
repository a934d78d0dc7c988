#pragma once
#include "engine/container/Container.h"
#include "game/app/assets/IBundlesDownloadSystem.h"
#include "game/app/assets/ProgressInfo.h"

namespace engine {
class Resources;
}

namespace app {

// Only looks whether the assets that ship with the game are there.
class ExistResourcesDownloadSystem final : public engine::Implements<IBundlesDownloadSystem> {
public:
    ExistResourcesDownloadSystem(const engine::Clock& clock, engine::Resources& resources);
    bool IsInternetCheckRequired() const override { return false; }
    const engine::Signal<bool>& OnDone() const override { return _onDone; }
    ProgressInfo& Info() override { return _info; }
    void Download() override;

private:
    engine::Resources& _resources;
    ProgressInfo _info;
    engine::Signal<bool> _onDone;
};

}  // namespace app
