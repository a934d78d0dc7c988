#pragma once
#include "game/stations/timed/Manufacture.h"

#include <cstdint>

namespace ads {
class AnalyticsManager;
}
namespace app {
struct AddItemGroup;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Random;
}
namespace framework {
class BaseTimeProvider;
}

namespace stations {

class ProcessesWindowsStarter;
class StationInstance;

struct StationWorkNeeds {
    using FromContainer = void;
    ads::AnalyticsManager& _analytics;
    app::StatisticsAdd& _statisticsAdd;
    app::AddItemGroup& _addItem;
    ProcessesWindowsStarter& _processes;
    framework::BaseTimeProvider& _time;
    engine::Random& _random;
};

// What a station does by itself. The kinds "Manufacture", "Christmas", "Fabric" and "Collector" have an IManufacture:
// it works whenever somebody looks, for all the time since then.
class StationWork final : public engine::Trackable, StationWorkNeeds {
public:
    StationWork(StationInstance& station, const StationWorkNeeds& needs);

    void Refresh();                   // lets it work for the time until now
    void SetRecipe(int index);        // none for an index that it doesn't have
    void SpeedUp(int seconds) const;  // as if so much more time had passed
    bool IsEmpty() const;             // nothing lies in it

private:
    void Prepare();
    void Execute(int seconds) const;
    void Tell(const IManufacture::Made& made);
    void OpenSlots();
    void OnPutItem();
    void ReturnItemsToBackPack();
    std::int64_t Seconds() const;
    StationInstance& _station;
    bool _isStart = false;
};

}  // namespace stations
