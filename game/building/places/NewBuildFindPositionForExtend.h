#pragma once
#include "game/building/places/INewBuildFinderPlace.h"
#include "game/building/preview/GroundHelpers.h"

namespace building {

// Finds places on the ground where he looks, or up to three metres beside that.
class NewBuildFindPositionForExtend final : public INewBuildFinderPlace {
public:
    NewBuildFindPositionForExtend(NewBuildData& data, NewBuildSettings& settings, GroundNeeds needs)
        : _ground(needs), _helper(data, settings, needs) {}
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;

private:
    GroundNeeds _ground;
    NewBuildHelperForExtend _helper;
};

}  // namespace building
