#pragma once
#include "engine/container/Container.h"
#include "engine/device/Analytics.h"

#include <string>

namespace app {
class PlayerManager;
}
namespace player {
class GameTimeManager;
}

namespace ads {

class AnalyticsManager;

// Tells what a player first buys with real money, and when in his game.
class AnalyticsFirstPurchase final : public engine::Implements<> {
public:
    AnalyticsFirstPurchase(player::GameTimeManager& time, app::PlayerManager& player, AnalyticsManager& analytics)
        : _gameTimeManager(time), _playerManager(player), _analyticsManager(analytics) {}
    // `response`: how the market answered. "OkFake" and "OkTest" go under names of their own.
    void SendFirstBuy(const std::string& goods, const engine::EventValue& response, const std::string& placement);

private:
    player::GameTimeManager& _gameTimeManager;
    app::PlayerManager& _playerManager;
    AnalyticsManager& _analyticsManager;
};

}  // namespace ads
