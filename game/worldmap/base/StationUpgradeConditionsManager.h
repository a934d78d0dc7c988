#pragma once
// A station's level may ask for more than things: for what must have happened before.

#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace stations {
class Stations;
struct StationUpgrade;
}  // namespace stations

namespace worldmap {

class StationUpgradeConditionsSaver;

struct ConditionViewValue {
    std::string Localization;
    bool Done = false;
};

struct IStationUpgradeConditions {
    virtual ~IStationUpgradeConditions() = default;
    virtual bool IsConditionsDone(const std::string& station, int level) const = 0;  // false for an unknown one
    virtual std::vector<ConditionViewValue> GetConditionsForView(const std::string& station, int level) const = 0;
};

// Notes each condition the first time it happens.
class StationUpgradeConditionsManager final
    : public engine::Implements<IStationUpgradeConditions, engine::IDisposable> {
public:
    StationUpgradeConditionsManager(app::StatisticsHappened& happened, stations::Stations& stations,
                                    StationUpgradeConditionsSaver& saver);
    void Dispose() override;
    bool IsConditionsDone(const std::string& station, int level) const override;
    std::vector<ConditionViewValue> GetConditionsForView(const std::string& station, int level) const override;

private:
    void OnHappened(const std::string& key, int count);
    const stations::StationUpgrade* Find(const std::string& station, int level) const;  // a missing one is logged
    app::StatisticsHappened& _happened;
    stations::Stations& _stations;
    StationUpgradeConditionsSaver& _saver;
};

}  // namespace worldmap
