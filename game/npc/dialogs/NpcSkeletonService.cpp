#include "game/npc/dialogs/NpcSkeletonService.h"

#include <algorithm>

namespace npc {

std::string NpcSkeletonService::GetSkeleton(const std::string& uid) const {
    return std::ranges::count(_data.Skeletons, uid) ? uid : "";
}

}  // namespace npc

TABLE(npc::NpcSkeletonDataBase, "NpcSkeletonDataBase")
SERVICE(npc::NpcSkeletonService)
