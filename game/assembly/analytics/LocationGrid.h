#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace assembly {

// A place cut into squares, "Sq_01" where x is least and z greatest, and on row by row.
struct LocationGrid {
    std::string LocationUid;
    int GridSize = 1;            // squares along a side
    float RealSize = 0;          // metres of a side
    engine::Vector2 RealCenter;  // x and z
    FIELDS(LocationUid, GridSize, RealSize, RealCenter)
    std::string GetCell(engine::Vector3 position) const;  // empty outside
};

class LocationsGrids final : public engine::Trackable {
public:
    FIELDS(_grids)
    const LocationGrid* Get(const std::string& location) const;

private:
    std::vector<LocationGrid> _grids;
};

}  // namespace assembly
