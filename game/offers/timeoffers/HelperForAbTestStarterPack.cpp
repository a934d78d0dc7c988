#include "engine/container/Service.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/statistics/StatisticsSignals.h"

namespace offers {

// Who comes home from his first search is offered a pack for the next one; some already after their first beast.
class HelperForAbTestStarterPack final : public engine::Implements<> {
public:
    HelperForAbTestStarterPack(app::StatisticsHappened& happened, app::StatisticsAdd& add,
                               app::AbTestManager& abTests) {
        happened.Listen(this, [&add, &abTests](const std::string& key, int) {
            const bool isEarly = key == "kill.Monster" &&
                                 abTests.GetGroupForTest("EarlyStarterPack") == app::AbTestGroupName::EarlyStarterPack;
            if (isEarly || key == "GasFinder.finish.1") add.Fire("start.StarterPack", 1);
        });
    }
};

}  // namespace offers

SERVICE(offers::HelperForAbTestStarterPack)
