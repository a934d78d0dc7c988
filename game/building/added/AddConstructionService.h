#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>
#include <string>

namespace building {

class NewBuildFindConstructionPlace;
class NewConstructions;
struct AddConstructionData;
struct INewBuild;

// Puts a piece on the home raft by itself.
class AddConstructionService final : public engine::Implements<> {
public:
    AddConstructionService(const AddConstructionData& data, NewConstructions& constructions,
                           NewBuildFindConstructionPlace& places, INewBuild& newBuild)
        : _data(data), _constructions(constructions), _places(places), _newBuild(newBuild) {}
    bool Add(const std::string& construction);  // false: there is no place, and none could be made

private:
    std::optional<engine::Vector3> FindPlace(const std::string& construction);
    std::optional<engine::Vector3> Replace();
    const AddConstructionData& _data;
    NewConstructions& _constructions;
    NewBuildFindConstructionPlace& _places;
    INewBuild& _newBuild;
};

}  // namespace building
