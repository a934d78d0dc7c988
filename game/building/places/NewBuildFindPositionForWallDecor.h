#pragma once
#include "game/building/places/FreePlaces.h"

namespace building {

// Finds the nearest free wall whose front he sees.
class NewBuildFindPositionForWallDecor final : public INewBuildFinderPlace, FinderNeeds {
public:
    explicit NewBuildFindPositionForWallDecor(FinderNeeds needs) : FinderNeeds(needs) {}
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;
};

}  // namespace building
