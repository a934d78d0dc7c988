#include "game/world/dormant/SnailGenerator.h"

#include "engine/core/Text.h"

#include <utility>

namespace world {

std::vector<SnailGenerator::Cell> SnailGenerator::GetCells(int size, float realSize, engine::Vector2 center) {
    std::vector<Cell> cells;
    const float side = realSize / static_cast<float>(size);
    // An even grid has no middle cell: it lies half a cell to the right and below.
    const int even = size % 2 == 0 ? 1 : 0;
    const auto add = [&](int column, int row) {
        const engine::Vector2 middle = center + engine::Vector2{static_cast<float>(column + even - size / 2),
                                                                static_cast<float>(size / 2 - even - row)} *
                                                    side;
        const int number = size * size - static_cast<int>(cells.size());
        cells.push_back({"Sq_" + engine::ToText(number, "D2"), {middle.x - side / 2, middle.y - side / 2, side, side}});
    };
    // Down the left side, to the right, up, and back: each round is a ring of the grid.
    for (int from = 0, to = size - 1; from <= to; ++from, --to) {
        for (int row = from; row <= to; ++row) add(from, row);
        for (int column = from + 1; column <= to; ++column) add(column, to);
        for (int row = to - 1; row >= from && to > from; --row) add(to, row);
        for (int column = to - 1; column > from; --column) add(column, from);
    }
    return cells;
}

}  // namespace world
