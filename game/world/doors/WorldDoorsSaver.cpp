#include "game/world/doors/WorldDoorsSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/framework/storage/IDataService.h"

namespace world {

WorldDoorsSaver::WorldDoorsSaver(framework::IDataService& store) : _store(store) {
    if (auto saved = _store.GetList<WorldDoorSaveValue>(SAVE_KEY)) _list = std::move(*saved);
}
WorldDoorSaveValue WorldDoorsSaver::Get(const std::string& uid) const {
    const auto* known = engine::FindBy(_list, &WorldDoorSaveValue::Uid, uid);
    return known ? *known : WorldDoorSaveValue{.Uid = uid};
}
void WorldDoorsSaver::Set(const WorldDoorSaveValue& value) {
    if (auto* known = engine::FindBy(_list, &WorldDoorSaveValue::Uid, value.Uid))
        *known = value;
    else
        _list.push_back(value);
    _store.SetList(SAVE_KEY, _list);
    _store.Save();
}

}  // namespace world

SERVICE(world::WorldDoorsSaver)
