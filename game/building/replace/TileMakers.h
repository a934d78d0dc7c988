#pragma once
// Which cells of the raft's grid a piece fills. A storey is two layers high.

#include "engine/core/Maths.h"
#include "game/building/pieces/NewConstructions.h"

#include <map>
#include <memory>
#include <vector>

namespace building {

class NewBuildSettings;
struct NewBuildValue;

struct Tile {
    int X = 0, Y = 0, Z = 0;
    bool operator==(const Tile&) const = default;
};

struct ITileMaker {
    virtual ~ITileMaker() = default;
    // No tile comes twice. `place`: where the piece stands, in cells.
    virtual std::vector<Tile> GetTiles(const NewBuildValue& piece, engine::Vector3 size,
                                       engine::Vector3 place) const = 0;
};

std::map<NewConstructionTypes, std::unique_ptr<ITileMaker>> MakeTileMakers(NewBuildSettings& settings);

}  // namespace building
