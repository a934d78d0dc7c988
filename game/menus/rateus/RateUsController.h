#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/menus/rateus/RateUsShow.h"

namespace framework {
struct IDataService;
}
namespace quests {
struct ModernQuestComplete;
}

namespace menus {

// Counts the moments at which the player might be asked. Nobody is asked yet, so the count stays at 1; from then on the
// daily gift is seen.
class RateUsController final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "RateUs.Show.Count";
    RateUsController(framework::IDataService& dataService, RateUsShow& rateUsShow,
                     quests::ModernQuestComplete& questComplete);
    int ShowCounter() const { return _showCounter; }
    const engine::Value<int>& ShowCounterObservable() const { return _showCounter; }
    void Show(bool mayAsk);
    void OnRate();  // he is never asked again

private:
    void Show();
    void Keep(int count);
    framework::IDataService& _dataService;
    engine::Value<int> _showCounter;
};

}  // namespace menus
