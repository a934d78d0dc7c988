#include "game/loot/free/FreeResData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"
#include "game/items/table/Items.h"

#include <cmath>

namespace loot {

const FreeResDataValue* FreeResData::Get(const std::string& uid) const {
    const FreeResDataValue* row = engine::FindBy(_data, &FreeResDataValue::Uid, uid);
    if (!row) engine::LogError("Не найден объект Free res " + uid + ". Возвращаем null!");
    return row;
}
int FreeResData::GetDurability(const std::string& uid, const items::Items& items) const {
    const FreeResDataValue* row = Get(uid);
    if (!row) return 0;
    if (items.Contains(row->Item)) return int(std::lrint(row->Durability * items.Get(row->Item)->Durability / 100.0));
    engine::LogError("free res " + uid + " has strange item " + row->Item + " which can't find in items table");
    return 0;
}

}  // namespace loot

TABLE(loot::FreeResData, "FreeResData")
