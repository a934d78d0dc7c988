#pragma once
#include "engine/core/Life.h"
#include "game/building/pieces/NewConstructions.h"

#include <string>
#include <vector>

namespace building {

class NewBuildConstructionComponent;
struct NewBuildValue;
struct StartBuild;

struct ConstructionsAngles {
    NewConstructionTypes Type = NewConstructionTypes::Floor;
    std::vector<float> Angles;  // degrees, in the order in which a piece is turned
    FIELDS(Type, Angles)
};

// The grid on which pieces stand, and its limits. Metres and degrees.
class NewBuildSettings final : public engine::Trackable {
public:
    FIELDS(Height, Grid, PlaceGrid, HeightGrid, MaxDistanceForBuild, RotateStep, MaxFloor, ShiftFromCenterForWall,
           LayerForFloor, LayerForWall, LayerForStation, LayerForTurret, RightMaterial, WrongMaterial,
           NoDestroyBuilding, OrdinaryGroup, _angles)

    float Height = 2;  // of a storey
    float Grid = 0;    // of the fine grid, by which FreeObjectsChecker tells what holds together
    float PlaceGrid = 0, HeightGrid = 1;
    int MaxDistanceForBuild = 9;  // on the ground
    float RotateStep = 2;         // degrees a second, while the button is held
    int MaxFloor = -2;            // the lowest storey; the deck is 0
    float ShiftFromCenterForWall = 0.65f;
    std::string LayerForFloor = "Foundation", LayerForWall = "Wall";
    std::string LayerForStation = "BuildingInteraction", LayerForTurret = "BuildingInteraction";
    std::string RightMaterial, WrongMaterial;
    std::vector<std::string> NoDestroyBuilding;  // uids
    std::vector<NewConstructionTypes> OrdinaryGroup;

    const std::vector<float>& GetAngles(NewConstructionTypes type) const;

    bool IsSameBuild(const StartBuild& start, const NewBuildValue& piece) const;
    static bool IsSameBuild(const NewBuildConstructionComponent& placeholder, const NewBuildValue& piece);

private:
    std::vector<ConstructionsAngles> _angles;
};

}  // namespace building
