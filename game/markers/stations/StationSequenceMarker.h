#pragma once
#include "game/markers/stations/StationMarker.h"

namespace markers {

// Over a queue: what cooks comes first, then what waits.
class StationSequenceMarker final : public StationMarker {
public:
    bool SetData(StationProgress& progress) override;
};

}  // namespace markers
