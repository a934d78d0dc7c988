/*
 * Works out which cells a piece fills, with a maker class for each shape. A maker turns the
 * piece's size into a count of cells, picks cells by their offset from the piece's place and hands
 * them to a Tiles, which adds the place and drops repeats. Makers may therefore name a cell twice,
 * as they do where rims, corners and middles overlap. They hold nothing but the settings with the
 * grid's measures, so one maker serves many pieces.
 */
#include "game/building/replace/TileMakers.h"

#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/Turns.h"

#include <algorithm>

namespace building {
namespace {

using engine::Vector3;

int Nearest(float value) { return static_cast<int>(std::nearbyint(value)); }
// A side with an odd count is walked in halves, and plain rounding sends those to the even
// neighbour: 0.5 to 0, but 1.5 to 2. Less 0.01 they all go down: -1.5, -0.5 and 0.5 become -2, -1
// and 0.
int Cell(float offset) { return Nearest(offset - 0.01f); }  // what lies between two belongs to the lower one
// The 0.001 makes up for rounding errors: 2.9995 counts as 3, not 2.
int Below(float value) { return static_cast<int>(std::floor(value + 0.001f)); }
Vector3 Nearest(Vector3 v) { return {std::nearbyint(v.x), std::nearbyint(v.y), std::nearbyint(v.z)}; }

// A piece's tiles, told from its own place.
class Tiles {
public:
    Tiles(int x, int y, int z) : _x(x), _y(y), _z(z) {}
    void Add(int x, int y, int z) {
        const Tile tile{_x + x, _y + y, _z + z};
        if (std::ranges::find(_tiles, tile) == _tiles.end()) _tiles.push_back(tile);
    }
    // Empties this object, so it comes last in GetTiles.
    std::vector<Tile> Take() { return std::move(_tiles); }

private:
    int _x, _y, _z;
    std::vector<Tile> _tiles;
};

// Steps by one up to but not including `to`, and tells the visitor whether a step is the first or
// the last. From -2 to 2 it visits -2, -1, 0 and 1 and flags -2 and 1. An empty range visits
// nothing.
template <class F>
void ForEach(float from, float to, F visit) {
    for (float at = from; at < to; ++at) visit(at, at == from || at + 1 >= to);
}
// Of 4 by 4 cells it visits the 12 on the edge. Where a side has one or two cells, all of them are
// rim.
template <class F>
void ForEachOfRim(Vector3 cells, F visit) {
    ForEach(-cells.x / 2, cells.x / 2, [&](float x, bool isSide) {
        ForEach(-cells.z / 2, cells.z / 2, [&](float z, bool isEnd) {
            if (isSide || isEnd) visit(Cell(x), Cell(z));
        });
    });
}

class ATileMaker : public ITileMaker {
public:
    explicit ATileMaker(NewBuildSettings& settings) : _settings(settings) {}

protected:
    // The size is rounded before the division but the quotient isn't, so a count may have a
    // fraction: 5 on a grid of 2 gives 2.5.
    Vector3 Cells(Vector3 size) const {
        const Vector3 whole = Nearest(size);
        return {whole.x / _settings.Grid, whole.y / _settings.HeightGrid, whole.z / _settings.Grid};
    }
    // A quarter turn swaps width and depth and may flip a sign, hence Abs: 4 by 2 becomes 2 by 4.
    // The rounding matters to ForEach, which would take a fifth step for a count of 4.0001.
    Vector3 TurnedCells(const NewBuildValue& piece, Vector3 size) const {
        return Nearest(engine::Abs(engine::Quaternion::Euler(piece.Angle) * Cells(size)));
    }

private:
    NewBuildSettings& _settings;
};

// Takes the rim on a single layer; the cells in the middle of the floor aren't listed.
class FloorTileMaker final : public ATileMaker {
    using ATileMaker::ATileMaker;
    std::vector<Tile> GetTiles(const NewBuildValue& piece, Vector3 size, Vector3 place) const override {
        Tiles tiles(Nearest(place.x), Nearest(place.y), Nearest(place.z));
        ForEachOfRim(TurnedCells(piece, size), [&](int x, int z) { tiles.Add(x, 0, z); });
        return tiles.Take();
    }
};

class HalfFloorTileMaker final : public ATileMaker {
    using ATileMaker::ATileMaker;
    std::vector<Tile> GetTiles(const NewBuildValue& piece, Vector3 size, Vector3 place) const override {
        Tiles tiles(Nearest(place.x), Nearest(place.y), Nearest(place.z));
        const Vector3 cells = TurnedCells(piece, size), corner = Corner(QuarterTurns(piece.Angle.y));
        // Walks a rectangle whose bounds are worked out from each side's count, so that both
        // passes below share the loops.
        const auto each = [&](auto from, auto to, auto visit) {
            ForEach(from(cells.x), to(cells.x),
                    [&](float x, bool) { ForEach(from(cells.z), to(cells.z), [&](float z, bool) { visit(x, z); }); });
        };
        each([](float count) { return -count / 2; }, [](float count) { return count / 2; },
             [&](float x, float z) {  // the quarter with the right angle
                 // A side of 6 runs from -3 to 2; a corner at plus x keeps 0, 1 and 2 of it.
                 if ((x >= 0) == (corner.x > 0) && (z >= 0) == (corner.z > 0)) tiles.Add(Cell(x), 0, Cell(z));
             });
        // For a side of 6 the bounds are 2 - 3 = -1 and 4 - 3 = 1, thus cells -1 and 0. One of
        // these four tiles is in the quarter already and is dropped: 9 + 4 - 1 = 12.
        each([](float count) { return std::floor(count / 3) - count / 2; },
             [](float count) { return std::floor(count - count / 3) - count / 2; },
             [&](float x, float z) { tiles.Add(Cell(x), 0, Cell(z)); });  // and the middle
        return tiles.Take();
    }
};

class LadderTileMaker final : public ATileMaker {
    using ATileMaker::ATileMaker;
    std::vector<Tile> GetTiles(const NewBuildValue& piece, Vector3 size, Vector3 place) const override {
        Tiles tiles(Below(place.x), Below(place.y), Below(place.z));
        const Vector3 cells = TurnedCells(piece, size);
        ForEachOfRim(cells, [&](int x, int z) {
            tiles.Add(x, 0, z);
            // The top layer; in a piece one layer high it is the bottom one again, and Add keeps
            // one rim.
            tiles.Add(x, Nearest(cells.y - 1), z);
        });
        // A column at the corner of lowest x and z joins the two rims.
        ForEach(0, cells.y, [&](float y, bool) { tiles.Add(Nearest(-cells.x / 2), Cell(y), Nearest(-cells.z / 2)); });
        return tiles.Take();
    }
};

class PillarTileMaker final : public ATileMaker {
    using ATileMaker::ATileMaker;
    // The angle goes unused, since a quarter turn maps this pattern onto itself.
    std::vector<Tile> GetTiles(const NewBuildValue&, Vector3 size, Vector3 place) const override {
        Tiles tiles(Below(place.x), Nearest(place.y), Below(place.z));
        const float layers = Cells(size).y;
        ForEach(0, layers, [&](float y, bool) {
            for (const int z : {-1, 0})
                for (const int x : {-1, 0}) tiles.Add(x, Cell(y), z);
        });
        // Four crosses of five tiles around the shaft widen the first and the last layer by 20. A
        // pillar of four layers fills 4 * 4 + 2 * 20 = 56 tiles; with one layer both ends are
        // layer 0 and the repeats fall out.
        for (const int y : {0, Cell(layers - 1)})  // it holds the floors that meet there
            for (const int z : {-2, 1})
                for (const int x : {-2, 1})
                    for (const auto& [aside, on] : {std::pair{0, 0}, {-1, 0}, {1, 0}, {0, -1}, {0, 1}})
                        tiles.Add(x + aside, y, z + on);
        return tiles.Take();
    }
};

class WallTileMaker final : public ATileMaker {
    using ATileMaker::ATileMaker;
    std::vector<Tile> GetTiles(const NewBuildValue& piece, Vector3 size, Vector3 place) const override {
        Tiles tiles(Below(place.x), Nearest(place.y), Below(place.z));
        // The size stays unturned: x runs along the wall, and the angle merely chooses the pattern
        // or swaps x and z.
        const Vector3 cells = Nearest(Cells(size));
        if (IsDiagonal(piece.Angle.y))
            AddDiagonal(tiles, cells);
        else
            AddStraight(tiles, cells, IsAcross(piece.Angle.y));
        return tiles.Take();
    }
    // The frame of the wall's face, on both sides of the line on which it stands. Its corners keep clear of what only
    // touches them. A wall as low as a railing doesn't reach the next storey.
    static void AddStraight(Tiles& tiles, Vector3 cells, bool isAcross) {
        ForEach(-cells.x / 2, cells.x / 2, [&](float column, bool isSide) {
            ForEach(0, cells.y, [&](float row, bool isEnd) {
                if (!isSide && !isEnd) return;
                const bool isCorner = isSide && isEnd;
                // A corner moves one step inwards both ways: in a wall of 4 by 4 the one at -2, 0
                // goes to -1, 1. With a single row there is nowhere to go up or down, so it moves
                // only along the wall.
                const int along = Cell(isCorner ? column + (column + 1 >= cells.x / 2 ? -1.f : 1.f) : column);
                const int up = Cell(isCorner && cells.y > 1 ? row + (row == 0 ? 1.f : -1.f) : row);
                for (const int side : {0, -1}) tiles.Add(isAcross ? side : along, up, isAcross ? along : side);
            });
        });
    }
    static void AddDiagonal(Tiles& tiles, Vector3 cells) {
        ForEach(-cells.x / 2, cells.x / 2, [&](float x, bool) {
            ForEach(0, cells.y, [&](float y, bool) {
                ForEach(-cells.z / 2, cells.z / 2, [&](float z, bool) {
                    // Equality of floats holds here, as both step by one from whole or half
                    // numbers. Sides of 4 and 4 meet at -2, -1, 0 and 1; 4 and 3 never meet, and
                    // then just the column below remains.
                    if (x == z)
                        for (const int side : {0, 1}) tiles.Add(Cell(x) + side, Cell(y), Cell(z));
                });
            });
        });
        ForEach(0, cells.y, [&](float y, bool) { tiles.Add(0, Cell(y), 0); });
    }
};

}  // namespace

// The makers keep a reference to the settings, which must outlive them. Look a type up with find:
// operator[] would insert a null maker for one that isn't set here.
std::map<NewConstructionTypes, std::unique_ptr<ITileMaker>> MakeTileMakers(NewBuildSettings& settings) {
    using enum NewConstructionTypes;
    std::map<NewConstructionTypes, std::unique_ptr<ITileMaker>> makers;
    makers[Floor] = std::make_unique<FloorTileMaker>(settings);
    makers[GhostFloor] = std::make_unique<FloorTileMaker>(settings);
    makers[FloorHalf] = std::make_unique<HalfFloorTileMaker>(settings);
    makers[Ladder] = std::make_unique<LadderTileMaker>(settings);
    makers[Wall] = std::make_unique<WallTileMaker>(settings);
    makers[Pillar] = std::make_unique<PillarTileMaker>(settings);
    return makers;
}

}  // namespace building
