#include "game/worldmap/base/BaseBuildingsData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace worldmap {

const BaseBuildingValue* BaseBuildingsData::Get(const std::string& uid) const {
    const BaseBuildingValue* row = GetWithoutError(uid);
    if (!row) engine::LogError("Не найдена постройка " + uid);
    return row;
}
const BaseBuildingValue* BaseBuildingsData::GetWithoutError(const std::string& uid) const {
    return engine::FindBy(_data, &BaseBuildingValue::Uid, uid);
}
std::vector<const BaseBuildingValue*> BaseBuildingsData::GetAllOnLocation(const std::string& location) const {
    std::vector<const BaseBuildingValue*> there;
    for (const BaseBuildingValue& each : _data)
        if (each.Location == location) there.push_back(&each);
    return there;
}

}  // namespace worldmap

TABLE(worldmap::BaseBuildingsData, "BaseBuildingsData")
