#include "game/npc/spawning/NpcSpawnState.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/framework/storage/IDataService.h"
#include "game/npc/spawning/NpcSpawnData.h"

#include <algorithm>

namespace npc {

bool NpcSpawnModel::HasActivePoint() const { return std::ranges::any_of(Points, &NpcSpawnPointModel::IsActive); }

NpcSpawnState::NpcSpawnState(NpcSpawnData& data, framework::IDataService& dataService) : _dataService(dataService) {
    _saved = dataService.GetList<NpcSpawnVo>(SAVE_KEY).value_or(_saved);
    for (const NpcSpawnValue& row : data.Values) {
        const NpcSpawnVo* saved = engine::FindBy(_saved, &NpcSpawnVo::Npc, row.NpcPrefabName);
        auto& points = engine::FindOrAdd(_models, &NpcSpawnModel::NpcPrefabName, row.NpcPrefabName).Points;
        for (const NpcSpawnPointValue& point : row.Points)
            points.push_back({&point, saved && std::ranges::count(saved->Points, point.Uid)});
    }
}

const NpcSpawnModel* NpcSpawnState::WhoStandsAt(const std::string& pointUid) const {
    for (const NpcSpawnModel& who : _models)
        for (const NpcSpawnPointModel& point : who.Points)
            if (point.IsActive && point.Row->Uid == pointUid) return &who;
    return nullptr;
}

// One key may lead somebody from one point to the next. It brings nobody who still stands at another point.
bool NpcSpawnState::Hear(const std::string& key) {
    bool changed = false;
    const auto switchFirst = [&](bool on, auto keys) {
        for (NpcSpawnModel& who : _models) {
            if (who.HasActivePoint() == on) continue;
            const auto point = std::ranges::find_if(who.Points, [&](const NpcSpawnPointModel& each) {
                return each.IsActive != on && std::ranges::count(each.Row->*keys, key);
            });
            if (point == who.Points.end()) continue;
            Switch(who, *point, on);
            changed = true;
        }
    };
    switchFirst(false, &NpcSpawnPointValue::DespawnKeys);
    switchFirst(true, &NpcSpawnPointValue::SpawnKeys);
    return changed;
}

void NpcSpawnState::Switch(const NpcSpawnModel& who, NpcSpawnPointModel& point, bool on) {
    point.IsActive = on;
    auto& points = engine::FindOrAdd(_saved, &NpcSpawnVo::Npc, who.NpcPrefabName).Points;
    std::erase(points, point.Row->Uid);
    if (on) points.push_back(point.Row->Uid);
    _dataService.SetList(SAVE_KEY, _saved);
}

}  // namespace npc

TABLE(npc::NpcSpawnData, "NpcSpawnData")
SERVICE(npc::NpcSpawnState)
