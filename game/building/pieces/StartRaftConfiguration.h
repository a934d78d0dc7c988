#pragma once
// What stands on a raft, or in a place, before the player has built there.

#include "engine/core/Life.h"
#include "engine/core/Maths.h"
#include "game/building/pieces/NewBuildKey.h"

#include <string>
#include <vector>

namespace building {

struct StartBuild {
    std::string BuildUid;
    engine::Vector3 GridPosition;  // in steps of NewBuildSettings::PlaceGrid
    engine::Vector3 Offset;        // metres
    float AngleY = 0;
    FIELDS(BuildUid, GridPosition, Offset, AngleY)
};

struct StartBuildByTypes {
    NewBuildKey Key = NewBuildKey::Raft_Island;
    std::vector<StartBuild> Buildings;
    FIELDS(Key, Buildings)
};

class StartRaftConfiguration final : public engine::Trackable {
public:
    FIELDS(_ordinaryStartBuilds, _locationBuildings, _introStartBuilds)
    const std::vector<StartBuild>& OrdinaryStartBuilds() const { return _ordinaryStartBuilds; }  // the home raft
    const std::vector<StartBuild>& IntroStartBuilds() const { return _introStartBuilds; }        // the skiff
    const std::vector<StartBuild>& Get(NewBuildKey place) const;

private:
    std::vector<StartBuild> _ordinaryStartBuilds, _introStartBuilds;
    std::vector<StartBuildByTypes> _locationBuildings;
};

}  // namespace building
