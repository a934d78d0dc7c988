#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace engine {
class Analytics;
}

namespace ads {

// Once a run, reports the start to the service that finds out which advert has brought the player.
class AttributionAnalyticsController final : public engine::Implements<> {
public:
    struct Tokens {
        static constexpr const char* App = "q7wm2rtx9kzd";
        static constexpr const char* aj_app_opened = "v3tq8a";
    };
    explicit AttributionAnalyticsController(engine::Analytics& analytics) : _analytics(analytics) {}
    void Start();

private:
    engine::Analytics& _analytics;
    static inline engine::Global<bool> _init{false};
};

}  // namespace ads
