#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/INewBuild.h"

#include <string>
#include <vector>

namespace building {

class NewBuildData;
class NewBuildSettings;
class NewConstructions;

// Tells the rest of the game what stands on the home raft.
class NewBuildProxyHelper final : public engine::Implements<> {
public:
    NewBuildProxyHelper(INewBuild& newBuild, NewBuildData& data, NewBuildSettings& settings,
                        NewConstructions& constructions)
        : _newBuild(newBuild), _data(data), _settings(settings), _constructions(constructions) {}

    std::vector<NewBuildFullValue> GetAll(bool withoutCache = false);
    bool IsItemAlreadyBuild(const std::string& uid);
    float GetRaftLengthByCoordX();  // metres that its floors reach from the middle
    float GetRaftLengthByCoordZ();
    bool IsDataCollide(engine::Vector3 size, engine::Vector3 position, const std::vector<NewConstructionTypes>& types);
    std::vector<const NewBuildValue*> GetFreeWaterConstructions();  // floors on which nothing stands

    std::vector<NewBuildFullValue> GetExtended();  // what stands on the ground of the place where he builds

private:
    float Reach(float engine::Vector3::*axis);
    INewBuild& _newBuild;
    NewBuildData& _data;
    NewBuildSettings& _settings;
    NewConstructions& _constructions;
};

}  // namespace building
