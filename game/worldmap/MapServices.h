#pragma once
// Services of the map and of the base, which nobody has reached yet.

#include "engine/container/Container.h"

#include <string>

namespace worldmap {

class MapEventsManager final : public engine::Implements<> {
public:
    void Clear() {}
};

class StationUpgradeConditionsSaver final : public engine::Implements<> {
public:
    bool Contains(const std::string&) const { return false; }
    void AddDoneCondition(const std::string&) {}
    void RemoveDoneCondition(const std::string&) {}
};

class BaseBuildingsSaver final : public engine::Implements<> {
public:
    int GetLevel(const std::string&) const { return -1; }  // without a building
};

}  // namespace worldmap
