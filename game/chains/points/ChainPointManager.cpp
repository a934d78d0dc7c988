#include "game/chains/points/ChainPointManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/chains/engine/ChainSignals.h"
#include "game/chains/points/ChainPoint.h"
#include "game/world/flight/FlyView.h"

namespace chains {

ChainPointManager::ChainPointManager(ChainPointsInitialized& initialized, world::FlyView* raft)
    : _chainPointsInitialized(initialized), _raft(raft) {}

void ChainPointManager::CollectPoints(engine::SceneObject& root) {
    for (ChainPoint* point : root.GetAllBelow<ChainPoint>(engine::Inactive::Include)) _points[point->Uid()] = point;
    _initialized = true;
    _chainPointsInitialized.Fire();
}
void ChainPointManager::ClearPoints() {
    _points.clear();
    _initialized = false;
}
ChainPoint* ChainPointManager::TryGetPoint(const std::string& uid) const {
    if (const auto found = _points.find(uid); found != _points.end() && found->second) return found->second.Get();
    if (_raft)
        for (ChainPoint* point : _raft->Object().GetAllBelow<ChainPoint>(engine::Inactive::Include))
            if (point->Uid() == uid) return point;
    return nullptr;
}

}  // namespace chains

SERVICE(chains::ChainPointManager)
