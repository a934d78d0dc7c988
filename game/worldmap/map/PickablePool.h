#pragma once
#include "engine/container/Container.h"
#include "game/worldmap/map/IPickablePool.h"

#include <algorithm>

namespace worldmap {

// What is within a hand's or a tool's reach, as it comes and goes.
template <class T>
class Reached {
public:
    void Add(T& thing) {
        if (std::ranges::find(_things, &thing) == _things.end()) _things.push_back(&thing);
    }
    void Remove(T& thing) { std::erase(_things, &thing); }
    void Clear() { _things.clear(); }
    std::vector<T*> All() const {
        std::vector<T*> all;
        for (const engine::Ref<T>& each : _things)
            if (each) all.push_back(each.Get());
        return all;
    }

private:
    std::vector<engine::Ref<T>> _things;
};

class PickablePool final : public engine::Implements<IPickablePool> {
public:
    const engine::Value<int>& AvailableResourcesAmount() const override { return _availableResourcesAmount; }
    void Add(loot::ResComponentMarker& node) override;
    void Remove(loot::ResComponentMarker& node) override;
    void Clear() override;
    std::vector<loot::ResComponentMarker*> GetResources() const override;

private:
    void Count();
    Reached<loot::ResComponentMarker> _nodes;
    engine::Value<int> _availableResourcesAmount;
};

class ToolTargetPool final : public engine::Implements<IToolTargetPool> {
public:
    void Add(actions::ToolTarget& target) override;
    void Remove(actions::ToolTarget& target) override;
    void Clear() override;
    std::vector<actions::ToolTarget*> GetTargets() const override;

private:
    Reached<actions::ToolTarget> _targets;
};

}  // namespace worldmap
