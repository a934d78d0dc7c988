#include "game/markers/map/MarkerBehaviorSettings.h"

namespace markers {

std::optional<MapMarkerBehavior> MarkerBehaviorSettings::TryGet(const std::string&, const std::string&) const {
    return {};
}

}  // namespace markers

STAND_IN(markers::MarkerBehaviorSettings)
