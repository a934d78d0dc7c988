#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace building {
class NewBuildData;
class NewConstructions;
struct NewBuildValue;
}  // namespace building

namespace player {

// Where the raft holds a player who falls off it, in the raft's frame.
struct Hold {
    engine::Vector3 Anchor, Landing;  // of the rope; of his feet
};

class ClosestBuildService final : public engine::Implements<> {
public:
    ClosestBuildService(building::NewBuildData& newBuildData, building::NewConstructions& newConstructions)
        : _newBuildData(newBuildData), _newConstructions(newConstructions) {}
    std::optional<Hold> GetClosets(engine::Vector3 feet, float height);  // none, and a log line, with no floor so near
    bool IsFree(engine::Vector3 place);                                  // nothing stands on that floor

private:
    building::NewBuildData& _newBuildData;
    building::NewConstructions& _newConstructions;
};

}  // namespace player
