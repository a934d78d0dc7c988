#include "game/worldmap/menumap/LocationEventsSetting.h"

#include "engine/core/Find.h"
#include "engine/core/Random.h"

namespace worldmap {

const EventSetting* LocationEventsSetting::Get(const std::string& uid) const {
    return engine::FindBy(_events, &EventSetting::Uid, uid);
}
int LocationEventsSetting::GetRandomItemAmount() {
    return static_cast<int>(_itemRandomSpawn(static_cast<float>(engine::SeededRandom(_seedValue++).NextDouble())));
}

}  // namespace worldmap

TABLE(worldmap::LocationEventsSetting, "LocationEventsSetting")
