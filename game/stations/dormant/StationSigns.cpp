/*
 * Registers the components of station, boat and trigger with the engine.
 */
#include "game/stations/dormant/StationSigns.h"

#include "engine/scene/ComponentType.h"

COMPONENT(stations::StationComponent)
COMPONENT(stations::UIBoatComponent)
COMPONENT(stations::BuilderTrigger)
