#pragma once
#include "game/markers/stations/StationMarker.h"

namespace markers {

// The sign over a station with a queue: first what cooks, then what waits.
class StationSequenceMarker final : public StationMarker {
public:
    bool SetData(StationProgress& progress) override;
};

}  // namespace markers
