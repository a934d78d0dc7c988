#pragma once
#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace world {

// Cuts a square of land into smaller ones and numbers these from the middle outwards, in a spiral that ends at the upper
// left corner. The places' own grids count row by row.
struct SnailGenerator {
    struct Cell {
        std::string Uid;    // "Sq_01" is the innermost
        engine::Rect Area;  // x and z
    };
    static std::vector<Cell> GetCells(int size, float realSize, engine::Vector2 center);
};

}  // namespace world
