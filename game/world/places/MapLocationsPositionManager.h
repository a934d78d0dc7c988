#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"
#include "game/world/places/IStartPlaceManager.h"

#include <string>

namespace actions {
class Movement;
}
namespace engine {
class Clock;
}

namespace world {

class DefaultStartPlaceManager;
class FlySaver;
struct WorldBorderReached;

struct MapLocationsPositionManagerNeeds {
    using FromContainer = void;
    engine::Clock& _clock;
    FlySaver& _saver;
    actions::Movement& _player;
    engine::All<IStartPlaceManager> _startPlaces;
    DefaultStartPlaceManager& _default;
    WorldBorderReached& _worldBorderReached;
};

// Where raft and player are in the present place: puts them at its start, and remembers where they went.
class MapLocationsPositionManager final : public engine::Implements<engine::ITickable>,
                                          MapLocationsPositionManagerNeeds {
public:
    explicit MapLocationsPositionManager(MapLocationsPositionManagerNeeds needs);
    void EnterLocation(const std::string& uid, engine::SceneObject& root);
    void ResetPosition();  // back to the start place
    void Exit() { _location.clear(); }
    void Tick() override;

private:
    IStartPlaceManager& GetStartPlaceManager(const std::string& uid) const;
    std::string _location;  // none: nothing is remembered
    double _nextSave = 0;
};

}  // namespace world
