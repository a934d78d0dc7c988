#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace world {

// The levers of the raft.
ENUM(TypeSwitchers, Burner, FlightEnergyUp, FlightStart, FlightStartWithTakeoff, RepairableSteeringWheel)

struct TurnSwitcher : engine::Signal<TypeSwitchers> {};

}  // namespace world
