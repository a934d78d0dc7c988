#include "game/world/recall/RecallSaver.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace world {

static std::string KeyOf(const std::string& location) { return RecallSaver::SAVE_KEY + ("." + location); }

std::optional<RecallData> RecallSaver::Get(const std::string& location) const {
    return _store.GetObject<RecallData>(KeyOf(location));
}
void RecallSaver::Set(const std::string& location, const RecallData& data) {
    _store.SetObject(KeyOf(location), data);
    _store.Save();
}
void RecallSaver::Forget(const std::string& location) {
    _store.Delete(KeyOf(location));
    _store.Save();
}

}  // namespace world

SERVICE(world::RecallSaver)
