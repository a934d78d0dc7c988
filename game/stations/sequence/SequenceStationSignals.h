#pragma once
#include "engine/core/Signal.h"
#include "game/stations/sequence/SequenceStationCellState.h"

#include <string>
#include <vector>

namespace stations {

class StationInstance;

// The main cell first.
struct StationCellsChangeSignal : engine::Signal<std::string /*uid*/, const std::vector<SequenceStationCellState>&> {};
struct StationCellsChangeNeedInformationSignal : engine::Signal<StationInstance&> {};  // asks for the other

}  // namespace stations
