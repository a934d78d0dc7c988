#pragma once
#include "engine/container/Container.h"
#include "game/npc/spawning/NpcSpawnVo.h"

namespace framework {
struct IDataService;
}

namespace npc {

class NpcSpawnData;
struct NpcSpawnPointValue;

struct NpcSpawnPointModel {
    const NpcSpawnPointValue* Row = nullptr;
    bool IsActive = false;
};
struct NpcSpawnModel {
    std::string NpcPrefabName;
    std::vector<NpcSpawnPointModel> Points;
    bool HasActivePoint() const;
};

// Knows where each person belongs now, and keeps it.
class NpcSpawnState final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "npcSpawn";  // old saves are mended under it, too

    NpcSpawnState(NpcSpawnData& data, framework::IDataService& dataService);
    const std::vector<NpcSpawnModel>& Models() const { return _models; }
    const NpcSpawnModel* WhoStandsAt(const std::string& pointUid) const;  // the first of them
    bool Hear(const std::string& key);                                    // true: somebody comes or goes

private:
    void Switch(const NpcSpawnModel& who, NpcSpawnPointModel& point, bool on);
    framework::IDataService& _dataService;
    std::vector<NpcSpawnVo> _saved;
    std::vector<NpcSpawnModel> _models;
};

}  // namespace npc
