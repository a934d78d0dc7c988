#pragma once
#include "engine/container/Container.h"
#include "engine/scene/Component.h"
#include "game/world/dormant/LocationProps.h"

namespace app {
class Loading;
}
namespace building {
class NewBuildProxyHelper;
}
namespace engine {
class Routine;
class Routines;
class Scenes;
}  // namespace engine

namespace world {

// On the root of a small place: on which side of the raft it may lie, and how far off.
class PlaceComponent final : public engine::Component {
public:
    FIELDS(ShiftZ, Side)
    float ShiftZ = 0;
    SideType Side = SideType::Random;
    bool IsEstablished = false;  // came during play

    engine::Vector3 Beside(engine::Vector3 wanted, float raftLength) const;
};

struct NewPlaceFabricNeeds {
    using FromContainer = void;
    engine::Scenes& _scenes;
    engine::Routines& _routines;
    app::Loading& _loading;
    building::NewBuildProxyHelper& _raft;
};

// Brings small places, which are scenes, and lets them go.
class NewPlaceFabric final : public engine::Implements<>, NewPlaceFabricNeeds {
public:
    explicit NewPlaceFabric(NewPlaceFabricNeeds needs) : NewPlaceFabricNeeds(needs) {}
    using Created = engine::Callback<engine::SceneObject& /*root*/>;
    void Create(const std::string& uid, engine::Vector3 position, Created onCreate, bool duringPlay);
    void Destroy(const std::string& uid);  // of several with that name the one farthest back
    float GetCorrectDistanceFromSizeLastLocations() const;

private:
    engine::Routine Bring(std::string uid, engine::Vector3 position, Created onCreate, bool duringPlay);
    engine::Ref<engine::SceneObject> _lastLocation, _preLastLocation;
};

}  // namespace world
