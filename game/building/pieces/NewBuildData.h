#pragma once
#include "engine/container/Container.h"
#include "game/building/pieces/BuildingData.h"
#include "game/building/pieces/NewBuildValue.h"

#include <optional>
#include <vector>

namespace building {

class NewConstructions;
enum class NewConstructionTypes;
struct NewConstructionsValue;

using ConstructionKinds = std::vector<NewConstructionTypes>;

// The saved pieces, and where they stand. A piece whose kind has no row any more is kept, but no question finds it.
class NewBuildData final : public engine::Implements<>, public BuildingData<NewBuildValue> {
public:
    NewBuildData(framework::IDataService& dataService, NewConstructions& constructions)
        : BuildingData(dataService, "save.data.list.new.build"), _constructions(constructions) {}

    std::vector<NewBuildValue*> GetAllType(NewBuildKey key, const ConstructionKinds& types);

    // What stands at a point, give or take a hand's breadth.
    const NewBuildValue* Get(engine::Vector3 position, NewConstructionTypes type, NewBuildKey key) const;
    int Count(engine::Vector3 position, NewConstructionTypes type, NewBuildKey key) const;
    bool Check(engine::Vector3 position, NewBuildKey key, const ConstructionKinds& types) const;
    // Whether the point lies within a piece's box, as the piece is turned.
    bool CheckPrecise(engine::Vector3 position, NewBuildKey key, const ConstructionKinds& types) const;
    bool IsDataRayCast(engine::Vector3 position, NewBuildKey key, const ConstructionKinds& types) const;
    bool IsPointOnHalfFloor(engine::Vector3 point, NewBuildKey key) const;

    // Whether a box overlaps a piece of one of these kinds. Its position is the middle of its base.
    bool IsDataCollide(engine::Vector3 size, engine::Vector3 position, NewBuildKey key,
                       const ConstructionKinds& types) const;
    std::vector<const NewBuildValue*> GetCollided(engine::Vector3 size, engine::Vector3 position, NewBuildKey key,
                                                  const ConstructionKinds& types) const;

    // The player carries this piece: it stays in the save, where it stood, but none of these questions finds it.
    void SetCarried(std::optional<int> instanceId) { _carried = instanceId; }

private:
    const NewConstructionsValue* RowOf(const NewBuildValue& piece, const ConstructionKinds& types) const;
    template <class Holds>
    const NewBuildValue* Find(NewBuildKey key, const ConstructionKinds& types, Holds holds) const;

    NewConstructions& _constructions;
    std::optional<int> _carried;
};

}  // namespace building
