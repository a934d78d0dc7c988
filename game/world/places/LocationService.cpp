#include "engine/core/Log.h"
#include "game/world/places/GlobalMapLocationsData.h"

namespace world {

class LocationService final : public engine::Implements<ILocationService> {
public:
    explicit LocationService(GlobalMapLocationsData& data) : _data(data) {}
    const LocationModel* FindByUid(const std::string& uid) const override {
        for (const LocationModel& each : _data.Locations())
            if (each.Uid == uid) return &each;
        engine::LogError("LocationService can not find location with uid [" + uid + "]");
        return nullptr;
    }

private:
    GlobalMapLocationsData& _data;
};

}  // namespace world

TABLE(world::GlobalMapLocationsData, "GlobalMapLocationsData")
SERVICE(world::LocationService)
