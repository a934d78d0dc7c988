#pragma once
#include "engine/core/Signal.h"
#include "game/stations/sequence/SequenceStationCellState.h"

#include <string>
#include <vector>

namespace stations {

class StationInstance;

// Tells the state of each of a station's cells, the main one first.
struct StationCellsChangeSignal : engine::Signal<std::string /*uid*/, const std::vector<SequenceStationCellState>&> {};
struct StationCellsChangeNeedInformationSignal : engine::Signal<StationInstance&> {};  // asks for the signal above

}  // namespace stations
