#pragma once
#include "engine/container/Container.h"

#include <string>

namespace worldmap {

// Each building's level: 0 is a ruin, -1 nothing. There are none yet.
class BaseBuildingsSaver final : public engine::Implements<> {
public:
    int GetLevel(const std::string& /*uid*/) const { return -1; }
    bool IsRemoved(const std::string& /*uid*/) const { return true; }
    bool IsBaseBuilding(const std::string& /*uid*/) const { return false; }
};

}  // namespace worldmap
