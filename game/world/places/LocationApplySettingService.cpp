#include "engine/container/Requests.h"
#include "engine/container/Service.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/world/places/LocationSettings.h"

namespace world {

// A place with a light of its own becomes the active scene. Whoever asks then whether "Game" is active is told yes.
class LocationApplySettingService final : public engine::Implements<ILocationApplySettingService> {
public:
    LocationApplySettingService(ILocationSettingDataService& data, app::SceneManagerProxy& scenes,
                                engine::All<ILocationSettingSetter> setters)
        : _data(data), _setters(std::move(setters)) {
        for (const LocationSettingValue& each : data.All()) {
            if (!each.IsActive) continue;
            scenes.AddActiveAlias("Game", each.Uid);
            for (const LocationSettingValue& other : data.All())
                if (&other != &each && other.IsActive) scenes.AddActiveAlias(each.Uid, other.Uid);
        }
    }
    void Apply(const std::string& location) override {
        LocationSettingValue setting = _data.GetSetting(location);
        setting.Uid = location;  // the default row has none
        for (ILocationSettingSetter* each : _setters) each->Set(setting);
    }

private:
    ILocationSettingDataService& _data;
    engine::All<ILocationSettingSetter> _setters;
};

}  // namespace world

SERVICE(world::LocationApplySettingService)
