#include "game/creatures/dormant/PathSearch.h"

#include "engine/core/Text.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>
#include <optional>

namespace creatures {
namespace {

struct Node {
    Cell Position;
    int PathLengthFromStart = 0;
    int CameFrom = -1;  // its number; none for the start
    int HeuristicEstimatePathLength = 0;
    bool IsClosed = false;
    int EstimateFullPathLength() const { return PathLengthFromStart + HeuristicEstimatePathLength; }
};

int GetHeuristicPathLength(Cell from, Cell to) {
    return engine::RoundToInt(std::hypot(from[0] - to[0], from[1] - to[1], from[2] - to[2]));
}

// All cells that were met, in the order in which they were. `estimate` leads, `ends` and `goesOn` judge a cell.
template <class Estimate, class Ends, class GoesOn>
Path Search(const Field& field, Cell start, Estimate estimate, Ends ends, GoesOn goesOn) {
    std::vector<Node> nodes{{.Position = start, .HeuristicEstimatePathLength = estimate(start)}};
    while (true) {
        // The best open one, of equal ones the first.
        int best = -1;
        for (int i = 0; i < static_cast<int>(nodes.size()); ++i)
            if (!nodes[i].IsClosed &&
                (best < 0 || nodes[i].EstimateFullPathLength() < nodes[best].EstimateFullPathLength()))
                best = i;
        if (best < 0) return {};

        const Cell at = nodes[best].Position;
        if (ends(at)) {
            Path path;
            for (int i = best; i >= 0; i = nodes[i].CameFrom) path.push_back(nodes[i].Position);
            std::ranges::reverse(path);
            return path;
        }
        nodes[best].IsClosed = true;
        if (!goesOn(at)) continue;
        for (int axis = 0; axis < 3; ++axis)
            for (const int step : {1, -1}) {
                Cell next = at;
                next[axis] += step;
                if (!field.IsOpen(next)) continue;
                const int length = nodes[best].PathLengthFromStart + 1;
                const auto known = std::ranges::find(nodes, next, &Node::Position);
                if (known == nodes.end())
                    nodes.push_back({next, length, best, estimate(next)});
                else if (!known->IsClosed && length < known->PathLengthFromStart)
                    known->PathLengthFromStart = length, known->CameFrom = best;
            }
    }
}

}  // namespace

bool Field::IsOpen(Cell at) const {
    for (int axis = 0; axis < 3; ++axis)
        if (at[axis] < 0 || at[axis] >= _size[axis]) return false;
    return (*this)[at] != -1;
}

Path AStar::FindPath(const Field& field, Cell start, Cell goal) {
    return Search(
        field, start, [goal](Cell at) { return GetHeuristicPathLength(at, goal); },
        [goal](Cell at) { return at == goal; }, [](Cell) { return true; });
}
Path Deikstra::FindClosest(const Field& field, Cell start, int goal) {
    return Search(
        field, start, [](Cell) { return 0; }, [&](Cell at) { return field[at] == goal; },
        [&](Cell at) { return field[at] == 0; });
}

RaftMap::RaftMap(const std::vector<Piece>& pieces, const std::vector<std::vector<std::string>>& groups) {
    std::vector<Piece> low;
    std::ranges::copy_if(pieces, std::back_inserter(low), [](const Piece& piece) { return piece.Y <= 0; });
    if (low.empty()) return;
    const auto [left, right] = std::ranges::minmax(low, {}, [](const Piece& piece) { return int(piece.X); });
    const auto [near, far] = std::ranges::minmax(low, {}, [](const Piece& piece) { return int(piece.Z); });
    _shiftX = int(left.X) - 1, _shiftZ = int(near.Z) - 1;
    _cells = Field({int(right.X) - _shiftX + 2, 1, int(far.Z) - _shiftZ + 2});
    for (const Piece& piece : low) {
        const auto group = std::ranges::find_if(
            groups, [&](const auto& uids) { return std::ranges::find(uids, piece.Uid) != uids.end(); });
        int& cell = _cells[ToMap(int(piece.X), int(piece.Z))];
        if (group == groups.end())
            cell = -1;
        else if (cell != -1)
            cell = std::max(cell, int(group - groups.begin()) + 1);
    }
}

}  // namespace creatures
