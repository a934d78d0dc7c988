#pragma once
#include "engine/container/Container.h"

#include <string>

namespace world {

// What a trip down costs; it grows with the trips made.
class LocationTravelCostsManager final : public engine::Implements<> {
public:
    int GetCost(const std::string& /*location*/) { return 0; }  // craft stamina
};

}  // namespace world
