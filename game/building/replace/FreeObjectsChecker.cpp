/*
 * Tells whether the neighbours of a piece still hang together without it. The other pieces are
 * laid into a grid of counted cells, two layers to a storey, and all cells joined to the first
 * neighbour are then emptied. A neighbour whose cell is still filled has been cut off, so the
 * piece has to stay. In a ring of floors the flood goes round the gap and reaches them all.
 */
#include "game/building/replace/FreeObjectsChecker.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"

#include <algorithm>

namespace building {
namespace {

using engine::Vector3;

// How many pieces fill each cell.
class Grid {
public:
    Grid(int width, int layers, int depth)
        : _width(width), _layers(layers), _depth(depth), _cells(static_cast<std::size_t>(width * layers * depth)) {}

    void Fill(const std::vector<Tile>& tiles, int by) {
        for (const Tile& tile : tiles)
            if (int* cell = At(tile)) *cell += by;
    }
    const Tile* First(const std::vector<Tile>& tiles) {  // the first of them that lies in the grid
        const auto first = std::ranges::find_if(tiles, [&](const Tile& tile) { return At(tile); });
        return first == tiles.end() ? nullptr : &*first;
    }
    // Empties all that can be reached from there through filled cells.
    void Flood(Tile from) {
        std::vector<Tile> open{from};
        while (!open.empty()) {
            const Tile at = open.back();
            open.pop_back();
            int* cell = At(at);
            // Emptied cells also mark where the flood has been, so it comes to an end.
            if (!cell || *cell == 0) continue;
            *cell = 0;
            for (const Tile& to : {Tile{-1, 0, 0}, {1, 0, 0}, {0, -1, 0}, {0, 1, 0}, {0, 0, -1}, {0, 0, 1}})
                open.push_back({at.X + to.X, at.Y + to.Y, at.Z + to.Z});
        }
    }
    // Only for a tile inside the grid, such as First returns.
    bool IsFilled(Tile tile) { return *At(tile) > 0; }

private:
    int* At(const Tile& tile) {  // none outside
        const bool isInside =
            tile.X >= 0 && tile.X < _width && tile.Y >= 0 && tile.Y < _layers && tile.Z >= 0 && tile.Z < _depth;
        // x runs fastest, then z, then the layer: in a grid 5 wide and 4 deep, tile {2, 1, 3} has
        // the index (1 * 4 + 3) * 5 + 2 = 37.
        return isInside ? &_cells[static_cast<std::size_t>((tile.Y * _depth + tile.Z) * _width + tile.X)] : nullptr;
    }
    int _width, _layers, _depth;
    std::vector<int> _cells;
};

}  // namespace

bool FreeObjectsChecker::CanBeDeleted(const NewBuildValue& piece, const NewConstructionsValue& row) {
    const auto neighbors = _neighborGetters.at(row.Type)->GetNeighbors(piece, row.Size);
    if (neighbors.empty()) engine::LogError("Не найдены соседние плитки");
    // A single neighbour can't be parted from another.
    if (neighbors.size() < 2) return true;

    using enum NewConstructionTypes;
    const auto pieces =
        _data.GetAllType(NewBuildKey::Raft_Island, {Floor, GhostFloor, Ladder, Wall, Pillar, FloorHalf});
    engine::Bounds raft{piece.Position, {}};
    for (const NewBuildValue* each : pieces) {
        Vector3 size = engine::Abs(engine::Quaternion::Euler(each->Angle) * _constructions.Find(each->Uid)->Size);
        size.y = 0;
        raft = raft.With({each->Position, size});
    }
    const Vector3 low{std::floor(raft.Min().x), std::ceil(raft.Min().y), std::floor(raft.Min().z)};
    const Vector3 whole{std::ceil(raft.Max().x) - low.x, std::ceil(raft.Max().y) - low.y,
                        std::ceil(raft.Max().z) - low.z};
    const auto count = [](float value) { return static_cast<int>(std::nearbyint(value)); };
    // A width of 6 with a Grid of 2 gives 3 + 2 = 5 cells, and a height of two storeys 2 * 2 + 3 =
    // 7 layers.
    Grid grid(count(whole.x / _settings.Grid + 2), count(whole.y / _settings.Height) * 2 + 3,
              count(whole.z / _settings.Grid + 2));  // one empty cell all around

    const auto tilesOf = [&](const NewBuildValue& each) {
        const NewConstructionsValue& its = *_constructions.Find(each.Uid);
        const Vector3 from = each.Position - low;
        // The 1 added to x and z steps over the empty margin.
        return _tileMakers.at(its.Type)->GetTiles(
            each, its.Size,
            {from.x / _settings.Grid + 1, std::nearbyint(from.y / _settings.Height * 2), from.z / _settings.Grid + 1});
    };
    // Compared by address, so the caller has to pass the very value that the data holds; a copy
    // would leave the piece in the grid, where it bridges its own gap.
    for (const NewBuildValue* each : pieces)
        if (each != &piece) grid.Fill(tilesOf(*each), 1);

    bool isFirst = true;
    for (const NewBuildValue* each : neighbors) {
        const auto tiles = tilesOf(*each);
        const Tile* tile = grid.First(tiles);
        if (!tile) return false;
        // Only the first neighbour starts a flood, and its own cell is empty afterwards.
        if (std::exchange(isFirst, false)) grid.Flood(*tile);
        if (grid.IsFilled(*tile)) return false;  // the flood hasn't come here
    }
    return true;
}

}  // namespace building

SERVICE(building::FreeObjectsChecker)
