#pragma once
#include "engine/container/Container.h"
#include "game/offers/idols/IdolOpenService.h"

#include <deque>

namespace app {
struct StatisticsAdd;
}

namespace offers {

class IdolOpenWindowManager;

// Shows what idols give without taking them in hand, and without holding the game.
class OnlyWindowsCollector final : public engine::Implements<> {
public:
    OnlyWindowsCollector(IdolOpenService& idolOpenService, IdolOpenWindowManager& window,
                         app::StatisticsAdd& statisticsAdd)
        : _idolOpenService(idolOpenService), _window(window), _statisticsAdd(statisticsAdd) {}
    void Collect(const std::vector<std::string>& uids, engine::Callback<> onComplete);

private:
    void Next();
    IdolOpenService& _idolOpenService;
    IdolOpenWindowManager& _window;
    app::StatisticsAdd& _statisticsAdd;
    std::vector<std::string> _collected;
    std::deque<Idol> _left;
    engine::Callback<> _onComplete;
};

}  // namespace offers
