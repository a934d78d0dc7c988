#include "game/world/places/MapLocationsPositionManager.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlySaver.h"
#include "game/world/places/DefaultStartPlaceManager.h"
#include "game/world/places/WorldBorderReached.h"

namespace world {

MapLocationsPositionManager::MapLocationsPositionManager(MapLocationsPositionManagerNeeds needs)
    : MapLocationsPositionManagerNeeds(std::move(needs)) {
    _worldBorderReached.Listen(this, [this](bool onFoot) {
        if (!onFoot && FlyManager::IsFly() && !_location.empty()) _saver.Delete(_location);
    });
}

IStartPlaceManager& MapLocationsPositionManager::GetStartPlaceManager(const std::string& uid) const {
    for (IStartPlaceManager* each : _startPlaces)
        if (each->LocationUid() == uid) return *each;
    return _default;
}
void MapLocationsPositionManager::EnterLocation(const std::string& uid, engine::SceneObject& root) {
    _location = uid;
    GetStartPlaceManager(uid).Enter(uid, root);
}
void MapLocationsPositionManager::ResetPosition() {
    if (!_location.empty()) GetStartPlaceManager(_location).Reset();
}

void MapLocationsPositionManager::Tick() {
    if (_location.empty() || _clock.Real() < _nextSave) return;
    _nextSave = _clock.Real() + 3;
    _saver.Set(_location, _player.IsOutRaftNow() ? _player.Position() : *FlyManager::Position, FlyManager::Angle);
}

}  // namespace world

SERVICE(world::MapLocationsPositionManager)
