#pragma once
#include "game/assembly/interactions/Building.h"

namespace engine {
class Physics;
}

namespace actions {

class Movement;
class PickupContainerSettings;

struct NearPortalNeeds {
    using FromContainer = void;
    PickupContainerSettings& _containers;
    engine::Physics& _physics;
    Movement& _player;
};

// Uses the portal or gate that the player stands before, even if the crosshair isn't on it: nobody aims at the air in a
// gate. It is asked before the plants at the gate's foot, but a crate or body that he looks at comes first: a called
// portal stands around him and the beaten.
class NearPortal final : public Building, NearPortalNeeds {
public:
    NearPortal(actions::BuildingNeeds building, NearPortalNeeds needs) : Building(building), NearPortalNeeds(needs) {}
    int Priority() const override { return 320; }
    bool Mean(engine::SceneObject&) override { return false; }  // else it would open stations, too

private:
    engine::SceneObject* Look() override;
};

}  // namespace actions
