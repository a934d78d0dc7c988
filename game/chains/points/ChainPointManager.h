#pragma once
#include "engine/container/Container.h"

#include <map>
#include <string>

namespace engine {
class SceneObject;
}
namespace world {
class FlyView;
}

namespace chains {

class ChainPoint;
struct ChainPointsInitialized;

// Knows the points of the place that stands, and always those of the raft.
class ChainPointManager final : public engine::Implements<> {
public:
    ChainPointManager(ChainPointsInitialized& initialized, world::FlyView* raft);
    void CollectPoints(engine::SceneObject& root);  // with all below it, hidden ones too
    void ClearPoints();
    bool Initialized() const { return _initialized; }
    ChainPoint* TryGetPoint(const std::string& uid) const;

private:
    ChainPointsInitialized& _chainPointsInitialized;
    const engine::Ref<world::FlyView> _raft;
    std::map<std::string, engine::Ref<ChainPoint>> _points;
    bool _initialized = false;
};

}  // namespace chains
