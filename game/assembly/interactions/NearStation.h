#pragma once
#include "game/assembly/interactions/Building.h"

namespace engine {
class Physics;
}

namespace actions {

class Movement;

struct NearStationNeeds {
    using FromContainer = void;
    engine::Physics& _physics;
    Caster& _sight;
    Movement& _player;
};

// Opens the station that the player stands before: whoever runs up to a fire looks over it in the end. Whatever he does
// look at, and what lies on the ground before him, comes first.
class NearStation final : public Building, NearStationNeeds {
public:
    NearStation(actions::BuildingNeeds building, NearStationNeeds needs)
        : Building(building), NearStationNeeds(needs) {}
    int Priority() const override { return 110; }

private:
    engine::SceneObject* Look() override;
};

}  // namespace actions
