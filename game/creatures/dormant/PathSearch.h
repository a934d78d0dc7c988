#pragma once
// Ways through small grids. A cell of -1 is closed; steps lead through faces only.

#include <array>
#include <string>
#include <vector>

namespace creatures {

using Cell = std::array<int, 3>;
using Path = std::vector<Cell>;  // from start to goal, both included; empty: there is none

class Field {
public:
    explicit Field(Cell size, int value = 0)
        : _size(size), _cells(static_cast<std::size_t>(size[0]) * size[1] * size[2], value) {}
    int& operator[](Cell at) { return _cells[Index(at)]; }
    int operator[](Cell at) const { return _cells[Index(at)]; }
    bool IsOpen(Cell at) const;

private:
    std::size_t Index(Cell at) const { return (static_cast<std::size_t>(at[0]) * _size[1] + at[1]) * _size[2] + at[2]; }
    Cell _size;
    std::vector<int> _cells;
};

struct AStar {
    static Path FindPath(const Field& field, Cell start, Cell goal);
};
struct Deikstra {
    static Path FindClosest(const Field& field, Cell start, int goal);  // the nearest cell that holds it, through zeros
};

// The raft from above, for a shark: what stands in each cell, and how much it likes that.
class RaftMap {
public:
    struct Piece {
        std::string Uid;
        float X = 0, Y = 0, Z = 0;
    };
    // The number of the first group that names a piece is its cell's value, the highest counts; of no group: closed. A
    // border of empty cells lies around.
    RaftMap(const std::vector<Piece>& pieces, const std::vector<std::vector<std::string>>& groups);
    const Field& Cells() const { return _cells; }
    Cell ToMap(int x, int z) const { return {x - _shiftX, 0, z - _shiftZ}; }

private:
    int _shiftX = 0, _shiftZ = 0;
    Field _cells{{1, 1, 1}};
};

}  // namespace creatures
