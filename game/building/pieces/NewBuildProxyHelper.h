#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/INewBuild.h"

#include <string>
#include <vector>

namespace building {

// Tells the rest of the game what stands on the home raft.
class NewBuildProxyHelper final : public engine::Implements<> {
public:
    explicit NewBuildProxyHelper(INewBuild& newBuild) : _newBuild(newBuild) {}

    std::vector<NewBuildFullValue> GetAll(bool withoutCache = false);
    bool IsItemAlreadyBuild(const std::string& uid);
    float GetRaftLengthByCoordX() { return 6; }  // how far its floors reach from the middle
    float GetRaftLengthByCoordZ() { return 6; }
    bool IsDataCollide(engine::Vector3 /*size*/, engine::Vector3 /*position*/,
                       const std::vector<NewConstructionTypes>&) {
        return false;
    }

    std::vector<NewBuildFullValue> GetExtended() { return {}; }  // on the ground of the place where he builds

private:
    INewBuild& _newBuild;
};

}  // namespace building
