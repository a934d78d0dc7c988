/*
 * Finds where walls, posts, wall decorations and furniture may go, in the raft's frame. For the
 * first three, ToGrid picks one of the places that the built pieces offer, and CheckPlace tells
 * whether the piece fits there. ToGrid has to come first, as it fills the points, the chosen edge
 * or the wall's angle on which CheckPlace and GetAngle rest. Furniture keeps the point it is given
 * and only has to pass the check.
 */
#include "game/building/preview/WallHelpers.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/PreviewTrigger.h"
#include "game/building/preview/WallMarker.h"

#include <algorithm>
#include <array>
#include <cmath>

namespace building {
namespace {

using engine::Vector3;
using enum NewConstructionTypes;

}  // namespace

// --- Walls ---

void NewBuildHelperForWall::Init(PreviewTrigger& trigger) {
    INewBuildHelper::Init(trigger);
    trigger.AddExpectLayer(_settings.LayerForFloor);
    trigger.AddExpectLayer(_settings.LayerForWall);
    FindPoints();
}
void NewBuildHelperForWall::FindPoints() {
    _points.clear();
    const float r = _settings.ShiftFromCenterForWall;
    const Vector3 right{r, 0, 0}, front{0, 0, r};
    const auto around = [&](Vector3 at) {
        // Walls on the x sides keep their own angle, those on the z sides are turned by 90.
        return std::array<Point, 4>{{{at + right, 0}, {at - right, 0}, {at + front, 90}, {at - front, 90}}};
    };
    for (const NewBuildValue* floor : _data.GetAllType(Raft, {Floor, GhostFloor}))
        for (const Point& point : around(floor->Position)) _points.push_back(point);
    // Where stairs have opened the floor, on the walls below it.
    for (const NewBuildValue* stairs : _data.GetAllType(Raft, {Ladder}))
        for (const Point& point : around(stairs->Position + Vector3::Up() * _settings.Height))
            if (IsDataCollide({r, 0, r}, point.Position - Vector3::Up() * 0.5f, {Wall})) _points.push_back(point);
    for (const NewBuildValue* half : _data.GetAllType(Raft, {FloorHalf})) {
        const Vector3 at = half->Position;
        // At 0 turns the whole edges lie at +x and -z, at 1 turn at -x and -z. The slanting one
        // runs through the middle, at 45 or 135 degrees.
        const int turns = QuarterTurns(half->Angle.y);
        _points.push_back({turns == 0 || turns == 3 ? at + right : at - right, 0});
        _points.push_back({turns >= 2 ? at + front : at - front, 90});
        _points.push_back({at, turns % 2 ? 135.f : 45.f});
    }
}
Vector3 NewBuildHelperForWall::ToGrid(Vector3 hit) {
    FindPoints();  // with the floors that were built since
    if (_points.empty()) return hit;
    const auto nearer = [&](const Point& a, const Point& b) {
        return Distance(a.Position, hit) < Distance(b.Position, hit);
    };
    // Only the four nearest are sorted, or fewer if there aren't as many. With the nearest edge
    // taken by a wall the preview goes on to the second; with all four taken it stays on the
    // nearest.
    const auto nearest = _points.begin() + std::min<std::ptrdiff_t>(4, std::ssize(_points));
    std::partial_sort(_points.begin(), nearest, _points.end(), nearer);
    // This is a slim probe, not the piece's own size, so the chosen edge may still fail the later
    // check.
    const auto free = std::find_if(_points.begin(), nearest, [&](const Point& each) {
        return CheckPlace(each.Position, {0.2f, 2, 0.2f});
    });
    _chosen = free == nearest ? _points.front() : *free;
    return _chosen.Position;
}
bool NewBuildHelperForWall::CheckPlace(Vector3 position, Vector3 size) {
    // Walls and railings may line a stairwell, so of a wall's thickness only a line counts there.
    constexpr float line = 0.015f;
    // A wall of 2 by 3 by 0.2 gives thin = 0.185, so stairs are tested against 1.815 by 3 by
    // 0.015.
    const float thin = std::min(size.x, size.z) - line;
    return !_points.empty() && !_data.Check(position, Raft, {Wall}) &&
           !IsDataCollide({size.x, size.y * 0.9f, size.z}, position, {Ordinary}) &&
           !IsDataCollide(size - Vector3{thin, 0, thin}, position, {Ladder});
}
float NewBuildHelperForWall::GetAngle(int& index, float angle) const {
    const std::vector<float>& angles = _settings.GetAngles(Wall);
    if (angles.empty()) return angle;
    if (index >= static_cast<int>(angles.size())) index = 0;
    const float turned = angles[index] + _chosen.Turn;
    // The side is judged by the first angle, not the chosen one, or his turning the wall would be
    // undone at once. With angles 0 and 180, a Turn of 90 and him behind the wall, index 0 gives
    // 270 and index 1 gives 450, so 90.
    const Vector3 front = engine::Quaternion::Euler({0, angles.front() + _chosen.Turn, 0}) * Vector3::Forward();
    const bool looksAway = Dot(front, _player->LocalPosition() - _chosen.Position) < 0;
    return std::fmod(looksAway ? turned + 180 : turned, 360.f);
}

// --- Posts ---

void NewBuildHelperForPillar::Init(PreviewTrigger& trigger) {
    INewBuildHelper::Init(trigger);
    trigger.AddExpectLayer(_settings.LayerForFloor);
    trigger.AddExpectLayer(_settings.LayerForWall);
}
Vector3 NewBuildHelperForPillar::ToGrid(Vector3 hit) {
    _points.clear();
    const float r = _settings.ShiftFromCenterForWall;
    for (const NewBuildValue* floor : _data.GetAllType(Raft, {Floor, GhostFloor}))
        for (int i = 0; i < 4; ++i) _points.push_back(floor->Position + Corner(i) * r);
    // Besides the corner at the half's own turn come the one before and the one after, so Corner
    // gets -1 for a half that isn't turned.
    for (const NewBuildValue* half : _data.GetAllType(Raft, {FloorHalf}))
        for (int i = -1; i < 2; ++i)  // all but the one that was cut off
            _points.push_back(half->Position + Corner(QuarterTurns(half->Angle.y) + i) * r);
    if (_points.empty()) return {};
    return *std::ranges::min_element(_points, {}, [&](Vector3 point) { return Distance(point, hit); });
}
bool NewBuildHelperForPillar::CheckPlace(Vector3 position, Vector3 size) {
    return !_points.empty() && !_data.Check(position, Raft, {Pillar}) &&
           !_obstacles.Meet(_trigger.Get(), position, size, {_settings.LayerForFloor, _settings.LayerForWall});
}

// --- What hangs on walls ---

void NewBuildHelperForWallDecor::Init(PreviewTrigger& trigger) {
    INewBuildHelper::Init(trigger);
    trigger.AddExpectLayer(_settings.LayerForWall);
    // An awning's canvas, and the spot beside the burner: a wall may stand there, too.
    for (const char* harmless : {"Roof", "Arrival"}) trigger.AddExpectTag(harmless);
}
// The one nearest to his line of sight, of those that he can see: not behind him, from behind or through the floor.
Vector3 NewBuildHelperForWallDecor::ToGrid(Vector3) {
    const engine::Transform& raft = _raft.Get();
    const Vector3 eye = _player->CameraPosition(), look = _player->CameraForward();
    const Vector3 ahead{look.x, 0, look.z};
    const float floor = std::floor(raft.PointToLocal(eye).y / _settings.Height) * _settings.Height;
    const WallMarker* nearest = nullptr;
    std::pair<bool, float> least;
    for (const WallMarker* marker : raft.Object().GetAllBelow<WallMarker>()) {
        const engine::Transform& place = marker->GetTransform();
        const Vector3 to = place.Position() - eye;
        const bool isHidden =
            Dot(to, place.Forward()) > 0 || Dot(to, ahead) < 0 || raft.PointToLocal(place.Position()).y < floor;
        constexpr float farther = 0.1f;  // what lies behind another comes after it
        const float aside = (to - look * std::max(0.f, Dot(to, look))).Length();
        // false comes before true, so a hidden marker wins only if there is no visible one.
        // Straight ahead, markers at 3 and 5 score 0.3 and 0.5; one 3 ahead but 0.3 aside scores
        // about 0.6.
        const std::pair now(isHidden, aside + to.Length() * farther);
        if (!nearest || now < least) nearest = marker, least = now;
    }
    // Cleared first, so that without a wall CheckPlace refuses and GetAngle leaves the angle
    // alone.
    _lastAngle.reset();
    if (!nearest) return {};
    // Turned into the raft's frame; the 360 keeps it from going below zero: 10 - 350 + 360 = 20.
    _lastAngle = std::fmod(nearest->GetTransform().EulerAngles().y - raft.EulerAngles().y + 360, 360.f);
    return raft.PointToLocal(nearest->GetTransform().Position());
}
bool NewBuildHelperForWallDecor::CheckPlace(Vector3 position, Vector3) {
    if (!_lastAngle) return false;
    const Vector3 out = engine::Quaternion::Euler({0, *_lastAngle, 0}) * Vector3::Forward() * 0.1f;
    return !_data.Check(position + out, Raft, {WallDecor}) && !IsCollideByTrigger();  // the other side is free
}
float NewBuildHelperForWallDecor::GetAngle(int&, float angle) const { return _lastAngle.value_or(angle); }

// --- Furniture ---

bool NewBuildHelperForOrdinary::CheckPlace(Vector3 position, Vector3 size) {
    if (_obstacles.Meet(_trigger.Get(), position, size)) return false;
    // Drawn in by 0.05, so that furniture flush with the floor's edge still counts as carried: a
    // width of 2 is tested at 0.95 to either side, and in the middle.
    const float x = size.x / 2 - 0.05f, z = size.z / 2 - 0.05f;
    return std::ranges::all_of(std::vector<Vector3>{{x, 0, z}, {-x, 0, z}, {x, 0, -z}, {-x, 0, -z}, {}},
                               [&](Vector3 to) {
                                   return _data.IsDataRayCast(position + to, Raft, {Floor, GhostFloor}) ||
                                          _data.IsPointOnHalfFloor(position + to, Raft);
                               });
}

}  // namespace building
