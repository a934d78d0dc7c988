#pragma once
#include "engine/time/Value.h"

#include <vector>

namespace actions {
class ToolTarget;
}
namespace loot {
class ResComponentMarker;
}

namespace worldmap {

// The nodes that the player's hand reaches now.
struct IPickablePool {
    virtual ~IPickablePool() = default;
    virtual const engine::Value<int>& AvailableResourcesAmount() const = 0;
    virtual void Add(loot::ResComponentMarker& node) = 0;
    virtual void Remove(loot::ResComponentMarker& node) = 0;
    virtual void Clear() = 0;
    virtual std::vector<loot::ResComponentMarker*> GetResources() const = 0;
};

// What his tools reach.
struct IToolTargetPool {
    virtual ~IToolTargetPool() = default;
    virtual void Add(actions::ToolTarget& target) = 0;
    virtual void Remove(actions::ToolTarget& target) = 0;
    virtual void Clear() = 0;
    virtual std::vector<actions::ToolTarget*> GetTargets() const = 0;
};

}  // namespace worldmap
