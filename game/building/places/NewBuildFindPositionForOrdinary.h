#pragma once
#include "game/building/places/FreePlaces.h"

namespace building {

// Finds places on deck, for furniture: where he looks, else the nearest spot that the preview would allow, too; first
// the spots that he sees from where he stands, then those that he sees from afar.
class NewBuildFindPositionForOrdinary final : public INewBuildFinderPlace, FinderNeeds {
public:
    explicit NewBuildFindPositionForOrdinary(FinderNeeds needs) : FinderNeeds(needs) {}
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;
};

}  // namespace building
