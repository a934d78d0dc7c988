#include "game/offers/idols/dormant/OnlyWindowsCollector.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/offers/idols/IdolOpenWindowManager.h"

namespace offers {

void OnlyWindowsCollector::Collect(const std::vector<std::string>& uids, engine::Callback<> onComplete) {
    _onComplete = std::move(onComplete);
    _collected = uids;
    _left.clear();
    for (const std::string& uid : uids) _left.push_back(_idolOpenService.Open(uid));
    Next();
}
void OnlyWindowsCollector::Next() {
    if (!_left.empty()) {
        const Idol next = std::move(_left.front());
        _left.pop_front();
        return _window.Open(next, {this, &OnlyWindowsCollector::Next});
    }
    std::exchange(_onComplete, {})();
    for (const std::string& uid : _collected) _statisticsAdd.Fire("pickup.idol." + uid, 1);
    if (!_collected.empty()) _statisticsAdd.Fire("pickup.idol.any", 1);
}

}  // namespace offers

SERVICE(offers::OnlyWindowsCollector)
