/*
 * Plans the air around the raft and the routes through it. CalculateZone lays out a ring, parallel
 * lines across it and tracks in several directions; it has to run before GetRoute, which reads the
 * zone without a check. GetRoute turns a track, line and height into a straight flight from fog to
 * fog, and DropPoints spreads the boxes over the part within the ring.
 */
#include "game/loot/airdrops/AirdropZoneService.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "game/building/places/BuildSizeUtil.h"
#include "game/loot/airdrops/AirdropSettings.h"
#include "game/loot/airdrops/AirdropSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/LocationSettings.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>
#include <cmath>

namespace loot {

using engine::Vector3;

std::vector<int> AirdropSpawnTrack::GetFreeLines(int height) const {
    std::vector<int> free;
    const std::vector<bool>& lines = FreeLines.at(static_cast<std::size_t>(height));
    for (std::size_t i = 0; i < lines.size(); ++i)
        if (lines[i]) free.push_back(static_cast<int>(i));
    return free;
}
// Tracks cross near the raft, so a height counts as free only if it is free on every one of them.
bool AirdropEventZone::IsHeightFree(int height) const {
    return std::ranges::all_of(SpawnTracks, [height](const AirdropSpawnTrack& each) {
        return each.FreeHeights.at(static_cast<std::size_t>(height));
    });
}

AirdropZoneService::AirdropZoneService(AirdropZoneServiceNeeds needs) : AirdropZoneServiceNeeds(needs) {
    // A new build size changes the two radii only; lines and tracks stay as they were laid out.
    _buildSizeChanged.Listen(this, [this](Vector3) { Measure(); });
    _ended.Listen(this, &AirdropZoneService::ClearZone);
    _unload.Listen(this, &AirdropZoneService::ClearZone);
}

// --- The air around the raft ---

void AirdropZoneService::Measure() {
    if (!_zone) return;
    const Vector3 size = _buildSize.GetSize();
    _zone->RadiusInner = std::max(size.x, size.z) + 1;
    // With a larger side of 20 and a DropMaxRadius of 14, the ring runs from 21 to 34. The lower
    // bound of 2 keeps it at least one metre wide.
    _zone->RadiusOuter = _zone->RadiusInner + std::max(_settings.DropMaxRadius, 2.f) - 1;
}

void AirdropZoneService::CalculateZone(float spawnChance) {
    _zone.emplace();
    Measure();
    _zone->FogDistance = _places.GetSetting(world::MapLocationManager::CurrentLocation).FogValue.VisionRange;

    // Lines side by side, as many as there is room for between the ring's sides.
    const float reach = _zone->RadiusInner + _settings.DropMaxRadius / 2;
    // For an inner radius of 21, reach is 28, and ships 9 wide get 56 / 9, so 6 lines, 11.2 apart
    // from 28 to -28. A single line goes through the middle.
    const int lines = std::max(1, static_cast<int>(2 * reach / std::max(_settings.AirshipSize.x, 1.f)));
    for (int i = 0; i < lines; ++i)
        _zone->Lines.push_back(lines > 1 ? reach - 2 * reach * static_cast<float>(i) / static_cast<float>(lines - 1)
                                         : 0);
    // A line this far out would not cross the ring. It has to go before ClearAllTracks, which
    // sizes its flags by the number of lines.
    std::erase_if(_zone->Lines, [this](float beside) { return std::abs(beside) >= _zone->RadiusOuter; });

    // Each track is flown both ways, so 6 directions need 3 tracks. Half a circle is enough for
    // them: from 40 degrees they lie at 40, 100 and 160.
    const int tracks = std::max(1, (_settings.RadiusTracks + 1) / 2);
    const float first = _random.Float(0, 360);
    for (int i = 0; i < tracks; ++i) {
        const float yaw = first + 180 * static_cast<float>(i) / static_cast<float>(tracks);
        _zone->SpawnTracks.push_back({engine::Quaternion::Euler(0, yaw, 0) * Vector3::Forward(), spawnChance, {}, {}});
    }
    ClearAllTracks();
}
// Frees every height and line at once, whatever was taken before.
void AirdropZoneService::ClearAllTracks() {
    if (!_zone) return;
    const auto heights = static_cast<std::size_t>(std::max(1, _settings.HeightTracks));
    for (AirdropSpawnTrack& each : _zone->SpawnTracks) {
        each.FreeHeights.assign(heights, true);
        each.FreeLines.assign(heights, std::vector<bool>(_zone->Lines.size(), true));
    }
}

// --- A flight ---

AirdropRoute AirdropZoneService::GetRoute(int track, int line, int height, bool forward, int boxes) const {
    const Vector3 raft = _raft.Position(), size = _settings.AirshipSize;
    const float beside = _zone->Lines.at(static_cast<std::size_t>(line));
    const Vector3 along = _zone->SpawnTracks.at(static_cast<std::size_t>(track)).Direction;
    // A build 10 high and ships 13 high give 36 for height 0 and 64 for height 1.
    const float above = _buildSize.GetSize().y + 2 * size.y + (size.y + 15) * static_cast<float>(height);

    AirdropRoute route{.Direction = forward ? along : -along};
    const float halfLength = _zone->FogDistance + _zone->RadiusOuter;
    // The sideways offset is taken from the track, not from the flight direction, so a line lies
    // in the same place whichever way it is flown. The ship passes the raft's middle at
    // halfLength.
    route.Start = raft + Vector3{along.z, 0, -along.x} * beside + Vector3::Up() * above - route.Direction * halfLength;
    route.Length = 2 * halfLength;
    // Half the chord that the line cuts from the outer circle: radius 34 and an offset of 16 give
    // 30, so the ring lasts from halfLength - 30 to halfLength + 30.
    const float inRing = std::sqrt(std::max(0.f, _zone->RadiusOuter * _zone->RadiusOuter - beside * beside));
    route.RingEntry = halfLength - inRing, route.RingExit = halfLength + inRing;
    // Has to come last, as it reads the start, length and ring distances set above.
    route.DropPoints = DropPoints(route, beside, boxes);
    return route;
}

// Where the line crosses the raft, half of the boxes fall before it and the others behind.
std::vector<Vector3> AirdropZoneService::DropPoints(const AirdropRoute& route, float beside, int boxes) const {
    const float overRaft = std::sqrt(std::max(0.f, _zone->RadiusInner * _zone->RadiusInner - beside * beside));
    const float middle = route.Length / 2, half = _settings.AirshipSize.x / 2;
    const Vector3 across{route.Direction.z, 0, -route.Direction.x}, raft = _raft.Position();
    std::vector<Vector3> points;
    const auto isGood = [&](Vector3 point, float least) {
        const float away = engine::Distance(point.xz(), raft.xz());
        return away >= _zone->RadiusInner && away <= _zone->RadiusOuter &&
               std::ranges::none_of(points, [&](Vector3 other) { return engine::Distance(point, other) < least; });
    };
    const auto lay = [&](int count, float from, float to) {
        // Two boxes over 30 metres have a step of 10 and a least distance of 7, so each lies 7 to
        // 10 beyond the last. As no stride exceeds the step, the last box stays short of the end.
        const float step = (to - from) / static_cast<float>(count + 1),
                    least = std::max(0.7f * step, _settings.BoxSize);
        float at = from;
        for (int i = 0; i < count; ++i) {
            at += _random.Float(std::min(least, step), step);
            const Vector3 base = route.Start + route.Direction * at;
            Vector3 point = base;
            // Tries the line itself first, then random places within the ship's width. After 100
            // failures the point on the line is taken, even if it breaks the rule.
            for (int tries = 0; tries < 100 && !isGood(point, least); ++tries)
                point = base + across * _random.Float(-half, half);
            points.push_back(isGood(point, least) ? point : base);
        }
    };
    // Of 5 boxes, 2 fall before the raft and 3 behind; a single one falls behind. A line that
    // misses the inner circle gets them all in the first call, and the second lays none. This
    // order also keeps the points sorted along the route, as the ship's flight requires.
    const int before = overRaft > 0 ? boxes / 2 : boxes;
    lay(before, route.RingEntry, overRaft > 0 ? middle - overRaft : route.RingExit);
    lay(boxes - before, middle + overRaft, route.RingExit);
    return points;
}

}  // namespace loot

SERVICE(loot::AirdropZoneService)
