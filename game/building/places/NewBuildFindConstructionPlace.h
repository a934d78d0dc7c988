/*
 * Declares the single entry to all place finders. GetOptimalPosition only answers with a position,
 * while a FindConstructionPlace signal runs the same search and also moves the view or raises an
 * alert.
 */
#pragma once
#include "engine/container/Requests.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/places/INewBuildFinderPlace.h"

#include <map>
#include <memory>

namespace ui {
struct AlertsShow;
}
namespace world {
struct ILookAt;
}

namespace building {

struct FindConstructionPlace;
// A declaration may take these by value while they are incomplete; code that calls the constructor
// needs their definitions.
struct FinderNeeds;
struct GroundNeeds;

// Knows where the next piece could stand, and turns the player to it.
class NewBuildFindConstructionPlace final : public engine::Implements<> {
public:
    NewBuildFindConstructionPlace(FinderNeeds needs, GroundNeeds ground, FindConstructionPlace& findConstructionPlace,
                                  world::ILookAt& lookAt, ui::AlertsShow& alertsShow);
    std::optional<engine::Vector3> GetOptimalPosition(const NewConstructionsValue& construction);
    void Reset();  // another raft comes

private:
    void TryFindBuildPlace(const std::string& uid);
    void ShowWhatLacks(NewConstructionTypes type);
    NewConstructions& _constructions;
    world::ILookAt& _lookAt;
    ui::AlertsShow& _alertsShow;
    // Holds no null pointers, as Reset calls each finder unchecked.
    std::map<NewConstructionTypes, std::unique_ptr<INewBuildFinderPlace>> _finders;
};

}  // namespace building
