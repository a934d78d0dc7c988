/*
 * Finds the pieces that a place starts with; a key without a row gives a shared empty list, so
 * callers can loop without a check.
 */
#include "game/building/pieces/StartRaftConfiguration.h"

#include "game/framework/tables/Table.h"

namespace building {

const std::vector<StartBuild>& StartRaftConfiguration::Get(NewBuildKey place) const {
    static const std::vector<StartBuild> none;
    for (const StartBuildByTypes& each : _locationBuildings)
        if (each.Key == place) return each.Buildings;
    return none;
}

}  // namespace building

TABLE(building::StartRaftConfiguration, "StartRaftConfiguration")
