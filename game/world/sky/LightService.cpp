#include "game/world/sky/LightService.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/sky/LightSwitcher.h"

namespace world {

LightService::LightService(LightServiceNeeds needs) : LightServiceNeeds(needs), _active(_gameLight) {
    _created.Listen(this, [this](const std::string&, engine::SceneObject& root) {
        auto* light = root.GetBelow<LightSwitcher>(engine::Inactive::Include);
        if (light) light->Listen(_load, _unload);
        Activate(light);
    });
    _destroyed.Listen(this, [this](const std::string&) { Activate(nullptr); });
}

void LightService::Activate(LightSwitcher* locationLight) {
    const bool own = locationLight && _isLocationLightActive;
    if (locationLight) locationLight->Object().SetActive(own);
    if (_gameLight) _gameLight->Object().SetActive(!own);
    _active = own ? locationLight : _gameLight;
}

}  // namespace world

SERVICE(world::LightService)
