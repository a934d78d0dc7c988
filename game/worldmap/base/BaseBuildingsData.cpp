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

}  // namespace worldmap

STAND_IN(worldmap::BaseBuildingsData)
