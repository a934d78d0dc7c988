#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}

namespace world {

class LightSwitcher;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct MapLocationLoad;
struct MapLocationUnload;

struct LightServiceNeeds {
    using FromContainer = void;
    LightSwitcher* _gameLight;
    MapLocationLoad& _load;
    MapLocationUnload& _unload;
    MapLocationCreated& _created;
    MapLocationDestroyed& _destroyed;
};

// Either the game's sun shines, or the one that a place brought along.
class LightService final : public engine::Implements<>, LightServiceNeeds {
public:
    explicit LightService(LightServiceNeeds needs);
    LightSwitcher* ActiveSwitcher() const { return _active.Get(); }
    void SetLocationLight(bool on) { _isLocationLightActive = on; }  // the next place may use its own

private:
    void Activate(LightSwitcher* locationLight);
    engine::Ref<LightSwitcher> _active;
    bool _isLocationLightActive = false;
};

}  // namespace world
