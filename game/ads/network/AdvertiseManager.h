#pragma once
#include "engine/container/Container.h"
#include "game/ads/network/IAdvertiseProvider.h"

#include <utility>

namespace ads {

// The advert network, started once a run.
class AdvertiseManager final : public engine::Implements<> {
public:
    explicit AdvertiseManager(IAdvertiseController& controller) : Controller(controller) {}
    void Initialize() {
        if (!std::exchange(_isInitialize, true)) Controller.Initialize();
    }
    IAdvertiseController& Controller;

private:
    bool _isInitialize = false;
};

}  // namespace ads
