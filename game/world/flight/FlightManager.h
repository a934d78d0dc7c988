#pragma once
#include "engine/container/Container.h"

namespace world {

// The player at the helm.
class FlightManager final : public engine::Implements<> {
public:
    bool IsInterfaceEnable() const { return false; }
};

}  // namespace world
