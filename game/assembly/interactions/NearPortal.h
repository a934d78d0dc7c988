#pragma once
#include "game/assembly/interactions/Building.h"

namespace engine {
class Physics;
}

namespace actions {

class Movement;

struct NearPortalNeeds {
    using FromContainer = void;
    engine::Physics& _physics;
    Movement& _player;
};

// Uses the portal or gate that he stands before, though the cross is beside it: nobody aims at air. It comes before
// what grows at its foot.
class NearPortal final : public Building, NearPortalNeeds {
public:
    NearPortal(actions::BuildingNeeds building, NearPortalNeeds needs) : Building(building), NearPortalNeeds(needs) {}
    int Priority() const override { return 320; }

private:
    engine::SceneObject* Look() override;
};

}  // namespace actions
