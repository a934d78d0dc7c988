#include "game/loot/dormant/Islands.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace loot {

Index Index::Of(int number) {
    return {(number - 1) / MAX_ISLANDS_IN_ARCHIPELAGO + 1, (number - 1) % MAX_ISLANDS_IN_ARCHIPELAGO + 1};
}
std::string Index::GetUid() const { return engine::Format("{0}.{1}", Archipelago, Island); }

// --- Kinds of islets ---

const IslandPrefabs::IslandResource* IslandPrefabs::GetIsland(IslandTypes type) const {
    const auto* row = engine::FindBy(_resource, &IslandResource::Type, type);
    if (!row) engine::LogError("GetIsland\n island `" + engine::ToText(type) + "` is not found in `_resource`");
    return row;
}
std::string IslandPrefabs::GetPicture(IslandTypes type) const {
    const auto* row = engine::FindBy(_resource, &IslandResource::Type, type);
    return row && !row->Picture.empty() ? row->Picture : "otmel";
}

IslandMarkerData::MarkerData IslandMarkerData::GetMarkerData(IslandTypes type) const {
    const auto* row = engine::FindBy(_markerData, &MarkerData::Type, type);
    return row ? *row : MarkerData{.Type = type};
}

IslandsEnvironmentObjects::MaxPlaces IslandsEnvironmentObjects::GetMaxPlaces(IslandTypes type) const {
    const auto* row = engine::FindBy(_maxPlaces, &MaxPlaces::ForIsland, type);
    return row ? *row : MaxPlaces{.ForIsland = type};
}

// --- What lies on each ---

const IslandDropData::IslandDropModel& IslandDropData::Row(const std::string& island) const {
    if (const auto* row = engine::FindBy(_list, &IslandDropModel::IslandIndex, island)) return *row;
    engine::LogError("не задано значение для острова " + island +
                     " в таблице IslandDrop, будет использовать значение для 1.1");
    return _list.at(0);
}
int IslandDropData::GetMaxResByType(const std::string& island, const std::string& resource) const {
    const IslandDropModel& row = Row(island);
    const auto* res = engine::FindBy(row.Res, &EnvironmentRes::ResType, resource);
    return res ? res->ResAmount : row.Res.at(0).ResAmount;
}
const std::vector<std::string>& IslandDropData::GetDropContainers(const std::string& island) const {
    return Row(island).DropContainers;
}

void IslandContainersSaver::Save(const std::string& island, List containers) {
    (*_saved)[island] = std::move(containers);
    _saved.Save();
}
IslandContainersSaver::List IslandContainersSaver::Load(const std::string& island) const {
    const auto known = _saved->find(island);
    return known == _saved->end() ? List() : known->second;
}
void IslandContainersSaver::Respawn(const std::string& island) {
    _saved->erase(island);
    _saved.Save();
}

}  // namespace loot

COMPONENT(loot::IslandPoints)
SERVICE(loot::IslandContainersSaver)
