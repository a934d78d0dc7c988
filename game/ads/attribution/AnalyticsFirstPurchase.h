#pragma once
#include "engine/container/Container.h"
#include "engine/device/Analytics.h"

#include <string>

namespace player {
class GameTimeManager;
class PlayerManager;
}  // namespace player

namespace ads {

class AnalyticsManager;

// Tells what a player first buys with real money, and when in his game.
class AnalyticsFirstPurchase final : public engine::Implements<> {
public:
    AnalyticsFirstPurchase(player::GameTimeManager& time, player::PlayerManager& player, AnalyticsManager& analytics)
        : _gameTimeManager(time), _playerManager(player), _analyticsManager(analytics) {}
    // `response`: how the market answered. "OkFake" and "OkTest" go under names of their own.
    void SendFirstBuy(const std::string& goods, const engine::EventValue& response, const std::string& placement);

private:
    player::GameTimeManager& _gameTimeManager;
    player::PlayerManager& _playerManager;
    AnalyticsManager& _analyticsManager;
};

}  // namespace ads
