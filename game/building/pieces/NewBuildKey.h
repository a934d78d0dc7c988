#pragma once
#include "engine/core/Fields.h"

namespace building {

// Whose pieces they are: a raft's, or those on the ground of the place with that uid. Each key has a list in the save.
ENUM(NewBuildKey, Raft_Island, Loc_Resources, Loc_SweetWater, Loc_Marlow, Loc_Quest1, Loc_Quest2, Loc_Quest3,
     Loc_RT1_stones, Loc_RT1_trees, Loc_Old_mine, Loc_Corridor, Raft_Balloon, Loc_Start, Raft_Satellites)

}  // namespace building
