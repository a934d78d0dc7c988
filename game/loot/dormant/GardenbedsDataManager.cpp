#include "game/loot/dormant/GardenbedsDataManager.h"

#include "engine/core/Random.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>

namespace loot {
namespace {

constexpr const char *lastBed = "gardebeds.data.manager.saver", *happened = "gardebeds.data.manager.saver2";

}  // namespace

GardenbedsDataManager::GardenbedsDataManager(const GardenbedData& data, framework::IDataService& store,
                                             engine::Random& random, app::StatisticsChange& statistics)
    : _data(data), _store(store), _random(random), _events(store.GetObject(happened, std::vector<std::string>())) {
    statistics.Listen(this, [this](const std::string& event) {
        if (std::ranges::find(_data.Beds, event, &GardenbedDataValue::Condition) == _data.Beds.end() || event.empty() ||
            std::ranges::find(_events, event) != _events.end())
            return;
        _events.push_back(event);
        _store.SetObject(happened, _events);
        _store.Save();
    });
}

const GardenbedDataValue& GardenbedsDataManager::NextGardenbed() {
    constexpr int tries = 1000;  // each may fail by chance
    const int count = static_cast<int>(_data.Beds.size());
    int index = _store.GetInt(lastBed);
    for (int i = 0; i < tries && count > 1; ++i) {
        index = index + 1 < count ? index + 1 : 1;
        const GardenbedDataValue& bed = _data.Beds[index];
        const bool isOpen = bed.Condition.empty() || std::ranges::find(_events, bed.Condition) != _events.end();
        if (!isOpen || (bed.Probality && _random.Int(0, 100) >= bed.Probality)) continue;
        _store.SetInt(lastBed, index);
        return bed;
    }
    return _data.Beds.front();
}

}  // namespace loot
