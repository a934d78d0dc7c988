#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace npc {

struct NpcSpawnPointValue {
    std::string Uid;                                  // of the NpcSpawnPointComponents in the places
    std::vector<std::string> SpawnKeys, DespawnKeys;  // what players do: he comes, he goes
    FIELDS(Uid, SpawnKeys, DespawnKeys)
};
struct NpcSpawnValue {
    std::string NpcPrefabName;  // content/templates/Npc
    std::vector<NpcSpawnPointValue> Points;
    FIELDS(NpcPrefabName, Points)
};

// Who stands where, and when.
class NpcSpawnData final : public framework::DownloadableScriptableObject {
public:
    std::vector<NpcSpawnValue> Values;
    FIELDS(Values)
    void Clear() override { Values.clear(); }
};

}  // namespace npc
