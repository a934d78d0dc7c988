#pragma once
#include "engine/container/Container.h"

#include <string>

namespace worldmap {

// Nothing blinks in the yard yet.
class BaseBuildingMarkersManager final : public engine::Implements<> {
public:
    static constexpr float MAX_DISTANCE = 10;          // metres, from which a tap reaches
    void OnMarkerClick(const std::string& /*uid*/) {}  // opens that building
};

}  // namespace worldmap
