#pragma once
#include "game/actions/aim/BeforeHim.h"
#include "game/assembly/interactions/Building.h"

namespace actions {

// Opens the station that the player stands before: whoever runs up to a fire looks over it in the end. Whatever he does
// look at, and what lies on the ground before him, comes first.
class NearStation final : public Building {
public:
    NearStation(actions::BuildingNeeds building, BeforeHim before) : Building(building), _before(before) {}
    int Priority() const override { return 110; }

private:
    engine::SceneObject* Look() override;
    BeforeHim _before;
};

}  // namespace actions
