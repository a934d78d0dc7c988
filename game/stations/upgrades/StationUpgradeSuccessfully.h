#pragma once
#include "engine/container/Container.h"

#include <string>

namespace stations {

class StationInstance;

// Raises stations by a level, and tells everybody.
class StationUpgradeSuccessfully final : public engine::Implements<> {
public:
    void LevelUp(StationInstance& /*station*/) {}
    void LevelUp(const std::string& /*building*/, int /*level*/) {}  // of the yard: it has its level already
};

}  // namespace stations
