#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace worldmap {

class DummyMarker;
struct MarkerFilter;

// Knows what is marked in the place, and shows the small map.
class MapManager final : public engine::Implements<> {
public:
    void Show(bool /*on*/) {}  // only on the ground
    std::vector<DummyMarker*> GetMarkers(const MarkerFilter&) const { return {}; }
};

}  // namespace worldmap
