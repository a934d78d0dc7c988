#include "game/loot/nodes/GardenbedObjectsData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

namespace loot {

const GardenbedObject* GardenbedObjectsData::Get(const std::string& uid) const {
    const GardenbedObject* row = engine::FindBy(Res, &GardenbedObject::Uid, uid);
    if (!row) engine::LogError("Не найден объект для грядки!! " + uid + ". Возвращаем null!");
    return row;
}

}  // namespace loot

TABLE(loot::GardenbedObjectsData, "GardenbedObjectsData")
