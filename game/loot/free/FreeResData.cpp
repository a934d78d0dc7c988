#include "game/loot/free/FreeResData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace loot {

const FreeResDataValue* FreeResData::Get(const std::string& uid) const {
    const FreeResDataValue* row = engine::FindBy(_data, &FreeResDataValue::Uid, uid);
    if (!row) engine::LogError("Не найден объект Free res " + uid + ". Возвращаем null!");
    return row;
}

}  // namespace loot

TABLE(loot::FreeResData, "FreeResData")
