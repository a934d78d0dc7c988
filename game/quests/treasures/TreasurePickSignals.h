#pragma once
#include "engine/container/Container.h"

namespace app {
struct StatisticsAdd;
}
namespace loot {
class AbstractResComponentMarker;
}

namespace quests {

// Tells the story when the player looks at his first treasure, and away again.
class TreasurePickSignals final : public engine::Implements<> {
public:
    explicit TreasurePickSignals(app::StatisticsAdd& statisticsAdd) : _statisticsAdd(statisticsAdd) {}
    void CheckAndFire(const loot::AbstractResComponentMarker* seen);

private:
    app::StatisticsAdd& _statisticsAdd;
    bool _isTreasureCheck = false;
};

}  // namespace quests
