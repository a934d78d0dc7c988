#pragma once
#include "engine/container/Container.h"

namespace gunfight {

class GunFightMovement;
class GunFightPause;

// Puts the player's body to the level's beginning and sets it going.
class GunFightMoverByLocation final : public engine::Implements<engine::IInitializable> {
public:
    GunFightMoverByLocation(GunFightMovement& movement, GunFightPause& pause) : _movement(movement), _pause(pause) {}
    void Initialize() override;

private:
    GunFightMovement& _movement;
    GunFightPause& _pause;
};

}  // namespace gunfight
