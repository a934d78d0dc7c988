#pragma once
// Two more limits for building on the raft. Nobody binds them.

#include "engine/container/Container.h"
#include "game/building/limits/IBuildLimit.h"

namespace building {

class NewBuildSettings;

// How far the raft may reach to each side.
class MaxXZLimit final : public engine::Implements<IBuildLimit> {
public:
    explicit MaxXZLimit(NewBuildSettings& settings) : _settings(settings) {}
    std::string AlertIfNotOk() const override { return "Max.Buildings"; }
    bool IsOk(engine::Vector3 position, const NewConstructionsValue& construction) override;

private:
    NewBuildSettings& _settings;
};

// Ladders may only lead down from the deck.
class LaddersLimit final : public engine::Implements<IBuildLimit> {
public:
    std::string AlertIfNotOk() const override { return "Ladder.Limit"; }
    bool IsOk(engine::Vector3 position, const NewConstructionsValue& construction) override;
};

}  // namespace building
