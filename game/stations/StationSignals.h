#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace stations {

enum class SequenceStationCellState;
class StationInstance;

struct StationCellsChangeSignal : engine::Signal<std::string, const std::vector<SequenceStationCellState>&> {};
struct StationCellsChangeNeedInformationSignal : engine::Signal<StationInstance&> {};
struct OpenStationUpgradePanel : engine::Signal<bool> {};

}  // namespace stations
