#pragma once
#include "engine/container/Container.h"
#include "game/chains/guides/Finger.h"

#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace markers {
struct SelectMarkerHint;
}

namespace chains {

class FingersFTUEData;
struct RunFinger;

// Guides to things in the world: their markers show a hint of their own.
class ShowMarkersFingersManager final : public engine::Implements<> {
public:
    static constexpr const char* MARKERS = "Markers.";
    ShowMarkersFingersManager(FingersFTUEData& fingers, RunFinger& runFinger,
                              app::StatisticsHappened& statisticsHappened, markers::SelectMarkerHint& selectMarkerHint);

private:
    std::vector<FingersFTUEValue> _myKeys;
};

}  // namespace chains
