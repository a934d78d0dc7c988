#pragma once
#include "engine/container/Container.h"
#include "game/worldmap/map/IPickablePool.h"

namespace worldmap {

class PickablePool final : public engine::Implements<IPickablePool> {
public:
    const engine::Value<int>& AvailableResourcesAmount() const override { return _availableResourcesAmount; }
    void Add(loot::ResComponentMarker&) override {}
    void Remove(loot::ResComponentMarker&) override {}
    void Clear() override {}
    std::vector<loot::ResComponentMarker*> GetResources() const override { return {}; }

private:
    engine::Value<int> _availableResourcesAmount;
};

class ToolTargetPool final : public engine::Implements<IToolTargetPool> {
public:
    void Add(actions::ToolTarget&) override {}
    void Remove(actions::ToolTarget&) override {}
    void Clear() override {}
    std::vector<actions::ToolTarget*> GetTargets() const override { return {}; }
};

}  // namespace worldmap
