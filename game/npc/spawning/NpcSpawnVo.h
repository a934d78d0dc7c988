#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace npc {

// Where a character may stand, as saved.
struct NpcSpawnVo {
    std::string Npc;
    std::vector<std::string> Points;
    FIELDS(Npc, Points)
};

}  // namespace npc
