#include "game/worldmap/map/PickablePool.h"

#include "engine/container/Service.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/loot/nodes/ResComponentMarker.h"

namespace worldmap {

void PickablePool::Add(loot::ResComponentMarker& node) { _nodes.Add(node), Count(); }
void PickablePool::Remove(loot::ResComponentMarker& node) { _nodes.Remove(node), Count(); }
void PickablePool::Clear() { _nodes.Clear(), Count(); }
void PickablePool::Count() { _availableResourcesAmount = static_cast<int>(_nodes.All().size()); }
std::vector<loot::ResComponentMarker*> PickablePool::GetResources() const { return _nodes.All(); }

void ToolTargetPool::Add(actions::ToolTarget& target) { _targets.Add(target); }
void ToolTargetPool::Remove(actions::ToolTarget& target) { _targets.Remove(target); }
void ToolTargetPool::Clear() { _targets.Clear(); }
std::vector<actions::ToolTarget*> ToolTargetPool::GetTargets() const { return _targets.All(); }

}  // namespace worldmap

SERVICE(worldmap::PickablePool)
SERVICE(worldmap::ToolTargetPool)
