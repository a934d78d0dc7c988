#pragma once
// How rafts were once made: of sections on a grid of half cells, in which even numbers are the middles of cells and odd
// ones their edges. Nothing is built so any more; what is left can turn such a raft into pieces of today.

#include "game/building/legacy/Constructions.h"

#include <optional>

namespace building {

// Half cells; Z counts the storeys.
struct Location {
    int X = 0, Y = 0, Z = 0;
    FIELDS(X, Y, Z)
    Location operator+(const Location& b) const { return {X + b.X, Y + b.Y, Z + b.Z}; }
    Location operator-(const Location& b) const { return {X - b.X, Y - b.Y, Z - b.Z}; }
    Location operator*(int by) const { return {X * by, Y * by, Z * by}; }
    bool operator==(const Location&) const = default;
    std::string Format(std::string_view) const;
};

// A place beside a section, and what would fit there.
struct SectionChild {
    Location Cell;
    Air Orientation = Air::None;
    engine::Vector3 Position;
};

struct Section {
    static constexpr Air WALL = Air::Top | Air::Left | Air::Right | Air::Bottom, CENTER = Air::Center,
                         GROUND = Air::Ground;
    std::string Uid;
    std::string Element;  // "WoodenFoundation"
    Location Cell;
    engine::Vector3 Position;
    int Level = 0;  // how often it was improved
    int Angle = 0;  // degrees
    Air Orientation = Air::None;
    engine::Vector3 Size;
    ConstructionKind Kind = ConstructionKind::Structure;
    FIELDS(Uid, Element, Cell, Position, Level, Angle, Orientation, Size, Kind)

    std::vector<Location> Neighbors() const;  // the cells to which it offers a place, with its own
    // Of these cells one must hold it: up to 3 steps away for ground, up to 2 for ground in the air.
    std::vector<Location> Supports(SectionType type) const;
};

struct BuilderJson {
    std::vector<Section> Sections;
    FIELDS(Sections)
};

// From places in the world to cells, and back.
class Coordinates {
public:
    explicit Coordinates(const CoordinatesSettings& settings) : _settings(settings) {}
    Location ToCell(engine::Vector3 position) const;
    engine::Vector3 ToWorld(Location cell) const;
    float Floor(float height) const;  // the floor of the storey at that height
    float Ceiling(float height) const { return Floor(height) + _settings.CellHeight; }
    static bool IsPlatform(Location cell) { return cell.X % 2 == 0 && cell.Y % 2 == 0; }
    static bool IsWall(Location cell) { return (cell.X % 2 == 0) != (cell.Y % 2 == 0); }
    static int Rotate(Location cell, int angle);  // the next angle that fits there
    SectionChild Child(Location cell) const;

private:
    CoordinatesSettings _settings;
};

// The point of a floor or a ceiling at which somebody looks.
struct HorizontalPlane {
    static std::optional<engine::Vector3> Cut(const engine::Ray& look, float height);
};

// All sections of a raft, storey by storey.
class Building {
public:
    engine::Signal<const Section&> Added;
    void Add(Section section);
    void Remove(const std::string& uid);
    bool IsEmpty(Location cell, Air orientation) const;
    bool IsConnected(Location cell) const;                   // touches ground beside it
    std::vector<const Section*> Get(Air orientation) const;  // the sections that have this orientation
    const std::vector<Section>& All() const { return _sections; }

private:
    std::vector<Section> _sections;  // the lowest storey first
};

}  // namespace building
