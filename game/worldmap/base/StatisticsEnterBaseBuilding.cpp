/*
 * Lets a statistics key open a building in a given state, by listening to the events and splitting
 * the key into its parts.
 */
#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

// Tables open a building by a key: "click.building.Watchtower.CanUpgrade".
class StatisticsEnterBaseBuilding final : public engine::Implements<> {
public:
    StatisticsEnterBaseBuilding(app::StatisticsHappened& happened, IBaseBuildingsManager& buildings) {
        happened.Listen(this, [&buildings](const std::string& key, int) {
            if (!engine::Contains(key, "click.building.")) return;
            const std::vector<std::string> parts = engine::Split(key, ".");
            // The key in the example gives four parts, with the building at index 2 and the state
            // at 3. Shorter keys are dropped, and parts after the fourth are ignored.
            if (parts.size() < 4) return;
            const auto state = engine::FromName<BaseBuildingEnterPlaceState>(parts[3]);
            // A state name that the enum does not know still opens the building, with
            // NoInteraction.
            buildings.OpenBuilding(parts[2], state.value_or(BaseBuildingEnterPlaceState::NoInteraction));
        });
    }
};

}  // namespace worldmap

SERVICE(worldmap::StatisticsEnterBaseBuilding)
