#pragma once
#include "engine/container/Container.h"

#include <string>

namespace worldmap {

// What has happened of all that upgrades may ask for. Nothing is kept yet.
class StationUpgradeConditionsSaver final : public engine::Implements<> {
public:
    bool Contains(const std::string&) const { return false; }
    void AddDoneCondition(const std::string&) {}
    void RemoveDoneCondition(const std::string&) {}
};

}  // namespace worldmap
