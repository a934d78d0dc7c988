#pragma once
// Where the player is put.

#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/building/pieces/NewBuildValue.h"

#include <vector>

namespace actions {
class Movement;
}
namespace app {
class PlayerManager;
struct OnInterfaceInitialized;
}  // namespace app
namespace engine {
class Physics;
}
namespace player {
class DeathController;
}

namespace world {

class FlyView;
struct MapLocationLoad;
struct PlayerPlacedOnLocation;

class PlayerPositionOnRaft final : public engine::Implements<> {
public:
    static constexpr engine::Vector3 Free{1.5f, 0.9f, 0};  // on the raft

    PlayerPositionOnRaft(actions::Movement& movement, app::PlayerManager& playerManager, FlyView& raft,
                         PlayerPlacedOnLocation& playerPlacedOnLocation)
        : _movement(movement),
          _playerManager(playerManager),
          _raft(raft),
          _playerPlacedOnLocation(playerPlacedOnLocation) {}
    void SetOnFreePosition();
    // Whether a building stands there.
    static bool CheckPlayerPositionFree(engine::Vector3 position,
                                        const std::vector<building::NewBuildValue>& buildings);

private:
    actions::Movement& _movement;
    app::PlayerManager& _playerManager;
    FlyView& _raft;
    PlayerPlacedOnLocation& _playerPlacedOnLocation;
};

// Looks for floor with nothing on it, around the raft's middle.
class FindPlaceForPlayer final {
public:
    FindPlaceForPlayer(engine::Physics& physics, const FlyView& raft) : _physics(physics), _raft(raft) {}
    bool IsFoundationUnderPlayer(engine::Vector3 position) const;
    engine::Vector3 GetNewPlace() const;  // on the raft; its middle when there is none
    bool RayCast(engine::Vector3 position, const char* layer) const;

private:
    engine::Physics& _physics;
    const FlyView& _raft;
};

// A player who died and left before he chose how to come back is asked again.
class CheckShowStatisticsWindow final : public engine::Implements<> {
public:
    CheckShowStatisticsWindow(player::DeathController& deathController, MapLocationLoad& mapLocationLoad,
                              app::OnInterfaceInitialized& onInterfaceInitialized);
};

}  // namespace world
