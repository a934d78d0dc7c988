#include "game/world/flight/FlySaver.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace world {

FlySaver::FlySaver(framework::IDataService& store) : _store(store) {
    _values = _store.GetList<FlySaveValue>(SAVE_KEY).value_or(_values);
}
const FlySaveValue* FlySaver::Get(const std::string& uid) const {
    for (const FlySaveValue& each : _values)
        if (each.LocationUid == uid) return &each;
    return nullptr;
}
void FlySaver::Set(const std::string& uid, engine::Vector3 position, float angle) {
    auto* known = const_cast<FlySaveValue*>(Get(uid));
    FlySaveValue& value = known ? *known : _values.emplace_back(FlySaveValue{.LocationUid = uid});
    const FlySaveValue before = value;
    value.Position = position;
    value.Angle = angle;
    if (!known || value != before) Write();
}
void FlySaver::Mark(const std::string& uid, bool deleted) {
    auto* value = const_cast<FlySaveValue*>(Get(uid));
    if (!value || value->DeleteMark == deleted) return;
    value->DeleteMark = deleted;
    Write();
}
void FlySaver::Write() { _store.SetList(SAVE_KEY, _values); }

}  // namespace world

SERVICE(world::FlySaver)
