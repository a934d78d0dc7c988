#pragma once
// Beds of nodes one after the other, as the statistics and chance allow. Nobody binds this yet.

#include "game/framework/tables/Table.h"

#include <vector>

namespace app {
struct StatisticsChange;
}
namespace engine {
class Random;
}
namespace framework {
struct IDataService;
}

namespace loot {

struct GardenbedDataValue {
    int Index = 0;
    std::string Condition;  // what must have happened; none: nothing
    int Probality = 0;      // per cent; 0: always
    FIELDS(Index, Condition, Probality)
};
struct GardenbedData final : framework::DownloadableScriptableObject {
    std::vector<GardenbedDataValue> Beds;
    FIELDS(Beds)
};

class GardenbedsDataManager final : public engine::Implements<> {
public:
    GardenbedsDataManager(const GardenbedData& data, framework::IDataService& store, engine::Random& random,
                          app::StatisticsChange& statistics);
    // Round and round, but never the first again. That one comes when no other may.
    const GardenbedDataValue& NextGardenbed();

private:
    const GardenbedData& _data;
    framework::IDataService& _store;
    engine::Random& _random;
    std::vector<std::string> _events;
};

}  // namespace loot
