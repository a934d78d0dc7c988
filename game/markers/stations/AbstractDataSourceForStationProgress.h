#pragma once
#include "engine/container/Container.h"
#include "game/markers/stations/IDataSourceForStationProgress.h"

#include <map>

namespace engine {
class Clock;
}

namespace markers {

// Tells the progress of each station at most once a second.
class AbstractDataSourceForStationProgress : public engine::Implements<IDataSourceForStationProgress> {
public:
    explicit AbstractDataSourceForStationProgress(engine::Clock& clock) : _clock(clock) {}
    void AddStation(engine::SceneObject& root, stations::StationInstance& instance) override;
    bool IsNeedUpdate(engine::SceneObject& root) override;

protected:
    stations::StationInstance* Instance(
        const engine::SceneObject& root) const;  // none for an unknown one, or one that is gone

private:
    struct Station {
        engine::Ref<stations::StationInstance> Instance{};
        double NextUpdate = 0;
    };
    engine::Clock& _clock;
    std::map<int, Station> _instances;  // by their objects' ids
};

}  // namespace markers
