#include "game/actions/body/MovementSettings.h"

#include "game/framework/tables/Table.h"
#include "game/world/places/MapLocationManager.h"

namespace actions {

float MovementSettings::MaxAltitude() const {
    for (const AltitudeMaxValue& each : _maxAltitudes)
        if (each.Location == *world::MapLocationManager::CurrentLocation) return each.MaxAltitude;
    return _defaultMaxAltitude;
}

}  // namespace actions

TABLE(actions::MovementControllerSettings, "MovementControllerSettings")
