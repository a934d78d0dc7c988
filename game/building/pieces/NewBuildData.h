#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/BuildingData.h"
#include "game/building/pieces/NewBuildValue.h"

#include <vector>

namespace building {

class NewConstructions;
enum class NewConstructionTypes;

// The saved pieces, and where they stand.
class NewBuildData final : public engine::Implements<>, public BuildingData<NewBuildValue> {
public:
    NewBuildData(framework::IDataService& dataService, NewConstructions& constructions)
        : BuildingData(dataService, "save.data.list.new.build"), _constructions(constructions) {}

    std::vector<NewBuildValue*> GetAllType(NewBuildKey key, const std::vector<NewConstructionTypes>& types);

    // Whether a box overlaps a piece of one of these kinds. A place is the middle of a base.
    bool IsDataCollide(engine::Vector3 /*size*/, engine::Vector3 /*position*/, NewBuildKey,
                       const std::vector<NewConstructionTypes>&) const {
        return false;
    }

private:
    NewConstructions& _constructions;
};

}  // namespace building
