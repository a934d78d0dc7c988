#pragma once
#include "game/building/places/FreePlaces.h"

namespace building {

class INewBuildHelper;

// Where he looks, else on the nearest floor that has room.
class NewBuildFindPositionForOrdinary final : public INewBuildFinderPlace, FinderNeeds {
public:
    explicit NewBuildFindPositionForOrdinary(FinderNeeds needs) : FinderNeeds(needs) {}
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;

private:
    bool CheckPlace(INewBuildHelper& helper, engine::Vector3 place, engine::Vector3 size) const;
    bool FreePlaceForOrdinary(engine::Vector3 floor) const;
};

}  // namespace building
