#include "game/building/dormant/OldRaft.h"

#include "engine/core/Text.h"

#include <algorithm>
#include <cmath>

namespace building {
namespace {

constexpr Location Sides[]{{2, 0, 0}, {-2, 0, 0}, {0, 2, 0}, {0, -2, 0}};

// The whole cells up to so many steps away, as the crow flies.
std::vector<Location> Disc(Location middle, int steps) {
    std::vector<Location> cells;
    for (int x = -steps; x <= steps; ++x)
        for (int y = -steps; y <= steps; ++y)
            if (x * x + y * y <= steps * steps) cells.push_back(middle + Location{x, y, 0} * 2);
    return cells;
}
// The two cells that a wall parts.
std::vector<Location> BothSides(Location wall) {
    const Location aside = wall.X % 2 ? Location{1, 0, 0} : Location{0, 1, 0};
    return {wall + aside, wall - aside};
}

}  // namespace

std::string Location::Format(std::string_view) const { return engine::Format("X: {0} Y: {1} Z:{2}", X, Y, Z); }

// --- A section ---

std::vector<Location> Section::Neighbors() const {
    if ((Orientation & WALL) != Air::None) return BothSides(Cell);
    if (Orientation == GROUND) return Disc(Cell, 1);
    std::vector<Location> around;
    for (int x = -1; x <= 1; ++x)
        for (int y = -1; y <= 1; ++y) around.push_back(Cell + Location{x, y, 0});
    return around;
}
std::vector<Location> Section::Supports(SectionType type) const {
    switch (type) {
        case SectionType::Ground:
            return Disc(Cell, 3);
        case SectionType::AirGround:
            return Disc(Cell, 2);
        case SectionType::Wall:
            return BothSides(Cell);
        default:
            return {Cell};
    }
}

// --- The grid ---

Location Coordinates::ToCell(engine::Vector3 position) const {
    const auto half = [](float at, float cell, int count) { return engine::RoundToInt(at / cell * 2) + count; };
    return {half(position.x, _settings.CellWidth, _settings.Width),
            half(position.z, _settings.CellLength, _settings.Length),
            static_cast<int>(std::floor(position.y / _settings.CellHeight))};
}
engine::Vector3 Coordinates::ToWorld(Location cell) const {
    return {static_cast<float>(cell.X - _settings.Width) * _settings.CellWidth / 2,
            static_cast<float>(cell.Z) * _settings.CellHeight,
            static_cast<float>(cell.Y - _settings.Length) * _settings.CellLength / 2};
}
float Coordinates::Floor(float height) const {
    return std::floor(height / _settings.CellHeight) * _settings.CellHeight;
}
int Coordinates::Rotate(Location cell, int angle) { return (angle + (IsWall(cell) ? 180 : 90)) % 360; }
SectionChild Coordinates::Child(Location cell) const {
    return {cell, IsWall(cell) ? Section::WALL : IsPlatform(cell) ? Section::GROUND : Section::CENTER, ToWorld(cell)};
}

std::optional<engine::Vector3> HorizontalPlane::Cut(const engine::Ray& look, float height) {
    float distance = 0;
    if (!engine::Plane::Through({0, height, 0}, engine::Vector3::Up()).Hit(look, distance)) return std::nullopt;
    return look.At(distance);
}

// --- The raft ---

void Building::Add(Section section) {
    const auto above =
        std::ranges::find_if(_sections, [&](const Section& each) { return each.Cell.Z > section.Cell.Z; });
    Added.Fire(*_sections.insert(above, std::move(section)));
}
void Building::Remove(const std::string& uid) {
    std::erase_if(_sections, [&](const Section& each) { return each.Uid == uid; });
}
bool Building::IsEmpty(Location cell, Air orientation) const {
    return std::ranges::none_of(_sections, [&](const Section& each) {
        return each.Cell == cell && (each.Orientation & orientation) != Air::None;
    });
}
bool Building::IsConnected(Location cell) const {
    return std::ranges::any_of(Sides, [&](Location side) { return !IsEmpty(cell + side, Section::GROUND); });
}
std::vector<const Section*> Building::Get(Air orientation) const {
    std::vector<const Section*> found;
    for (const Section& each : _sections)
        if ((each.Orientation & orientation) != Air::None) found.push_back(&each);
    return found;
}

}  // namespace building
