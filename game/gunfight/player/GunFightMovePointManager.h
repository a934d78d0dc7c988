#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace gunfight {

class GunFightMovement;
class GunFightMovePoint;

// Leads the player's body from point to point. After the last comes the first.
class GunFightMovePointManager final : public engine::Implements<engine::IInitializable> {
public:
    explicit GunFightMovePointManager(GunFightMovement& movement) : _movement(movement) {}
    void Initialize() override;

private:
    void WalkTo(std::size_t point);
    GunFightMovement& _movement;
    std::vector<GunFightMovePoint*> _points;
};

}  // namespace gunfight
