#include "game/ads/attribution/AnalyticsFirstPurchase.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/save/PlayerManager.h"
#include "game/player/record/GameTimeManager.h"

namespace ads {

void AnalyticsFirstPurchase::SendFirstBuy(const std::string& goods, const engine::EventValue& response,
                                          const std::string& placement) {
    const std::string answer = response.Text();
    const std::string ending = answer == "OkFake" ? ".fake" : answer == "OkTest" ? ".test" : "";
    const auto* player = _playerManager.GetPlayerJson();
    _analyticsManager.Event("games.firstpurchase" + ending, {{"user_level", player ? player->Level + 1 : 0},
                                                             {"name", goods},
                                                             {"game_day", _gameTimeManager.GetDays()},
                                                             {"placement", placement}});
}

}  // namespace ads

SERVICE(ads::AnalyticsFirstPurchase)
