#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"
#include "game/world/places/IStartPlaceManager.h"

namespace actions {
class ManAttacher;
class Movement;
}  // namespace actions
namespace app {
class BootstrapSceneState;
struct PlayerLookAt;
struct PlayerOutRaft;
}  // namespace app

namespace world {

class FlyManager;
class FlySaver;
class LocationEnterPlace;
struct DownToSurface;
struct PlayerPlacedOnLocation;
struct SetRaftToStartPlace;

struct DefaultStartPlaceManagerNeeds {
    using FromContainer = void;
    FlyManager& _flyManager;
    FlySaver& _saver;
    actions::Movement& _player;
    actions::ManAttacher& _manAttacher;
    app::BootstrapSceneState& _saved;
    app::PlayerLookAt& _playerLookAt;
    SetRaftToStartPlace& _setRaftToStartPlace;
    PlayerPlacedOnLocation& _playerPlacedOnLocation;
    app::PlayerOutRaft& _playerOutRaft;
    DownToSurface& _downToSurface;
};

// Puts the raft at the start place that is nearest to where it last was in this place, else at the first. If that lies
// on the ground, the player begins beside the raft, and is on foot whenever he steps off.
class DefaultStartPlaceManager final : public engine::Implements<IStartPlaceManager>, DefaultStartPlaceManagerNeeds {
public:
    explicit DefaultStartPlaceManager(DefaultStartPlaceManagerNeeds needs);
    std::string LocationUid() const override { return "Any"; }
    void Enter(const std::string& uid, engine::SceneObject& root) override;
    void Reset() override;

private:
    void StepOff();
    engine::Ref<LocationEnterPlace> _enterPlace;
    engine::Ref<engine::SceneObject> _root;
};

}  // namespace world
