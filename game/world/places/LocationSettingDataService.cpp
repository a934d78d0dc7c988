#include "game/framework/tables/Table.h"
#include "game/world/places/LocationSettings.h"

namespace world {

class LocationSettingDataService final : public engine::Implements<ILocationSettingDataService> {
public:
    explicit LocationSettingDataService(LocationSettings& settings) : _settings(settings) {}
    const LocationSettingValue& GetSetting(const std::string& location) const override {
        for (const LocationSettingValue& each : _settings.Settings)
            if (each.Uid == location) return each;
        return _settings.Default;
    }
    const std::vector<LocationSettingValue>& All() const override { return _settings.Settings; }

private:
    LocationSettings& _settings;
};

}  // namespace world

TABLE(world::LocationSettings, "LocationSettings")
SERVICE(world::LocationSettingDataService)
