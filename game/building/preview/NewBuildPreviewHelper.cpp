/*
 * Makes the placing helpers once, at construction, and hands them out by kind of piece. The map
 * owns them and isn't changed afterwards, so a pointer from Get stays valid as long as this object
 * lives. The preview manager keeps that pointer while the piece is shown.
 */
#include "game/building/preview/NewBuildPreviewHelper.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/actions/body/Movement.h"
#include "game/building/preview/FloorHelpers.h"
#include "game/building/preview/GroundHelpers.h"
#include "game/building/preview/LadderHelpers.h"
#include "game/building/preview/WallHelpers.h"

namespace building {

NewBuildPreviewHelper::NewBuildPreviewHelper(NewBuildData& data, NewBuildSettings& settings, TransformBinding& raft,
                                             INewBuild& newBuild, engine::Lazy<actions::Movement> movement,
                                             GroundNeeds ground) {
    using enum NewConstructionTypes;
    const Obstacles obstacles{raft, ground._physics};
    _helpers[Floor] = std::make_unique<NewBuildHelperForFloor>(data, settings);
    // A second object of the same class, since each helper keeps the trigger, size and angle of
    // its own piece.
    _helpers[InWater] = std::make_unique<NewBuildHelperForFloor>(data, settings);
    _helpers[FloorHalf] = std::make_unique<NewBuildHelperForFloorHalf>(data, settings);
    _helpers[Wall] = std::make_unique<NewBuildHelperForWall>(data, settings, movement);
    _helpers[Pillar] = std::make_unique<NewBuildHelperForPillar>(data, settings, obstacles);
    _helpers[WallDecor] = std::make_unique<NewBuildHelperForWallDecor>(data, settings, raft, movement);
    _helpers[Ladder] = std::make_unique<NewBuildHelperForLadder>(data, settings, newBuild, movement);
    _helpers[SupportFloor] = std::make_unique<NewBuildHelperForSupportFloor>(data, settings, newBuild, movement);
    _helpers[Extended] = std::make_unique<NewBuildHelperForExtend>(data, settings, ground);
    _helpers[Extractor] = std::make_unique<NewBuildHelperForExtractor>(data, settings, ground);
    _helpers[Ordinary] = std::make_unique<NewBuildHelperForOrdinary>(data, settings, obstacles);
}
// Defined here, where INewBuildHelper is complete: the header only declares it, and unique_ptr
// needs the whole type to delete it.
NewBuildPreviewHelper::~NewBuildPreviewHelper() = default;

INewBuildHelper* NewBuildPreviewHelper::Get(NewConstructionTypes type) const {
    const auto found = _helpers.find(type);
    if (found != _helpers.end()) return found->second.get();
    // A kind without a helper gives null, and the manager's Show then puts nothing on view.
    engine::LogError("Для типа " + engine::ToText(type) + " нет хелпера постройки");
    return nullptr;
}

}  // namespace building

SERVICE(building::NewBuildPreviewHelper)
