/*
 * Matches pieces against the building settings: which angles a type has, and whether a placed
 * piece is the one that a start layout or a placeholder describes.
 */
#include "game/building/pieces/NewBuildSettings.h"

#include "engine/scene/Transform.h"
#include "game/building/pieces/NewBuildConstructionComponent.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/pieces/StartRaftConfiguration.h"

#include <algorithm>
#include <cmath>

namespace building {
namespace {

bool Same(engine::Vector3 a, engine::Vector3 b) { return (a - b).Length() < 1e-5f; }

}  // namespace

const std::vector<float>& NewBuildSettings::GetAngles(NewConstructionTypes type) const {
    // Static, because the caller gets a reference that must outlive the call.
    static const std::vector<float> none;
    for (const ConstructionsAngles& each : _angles)
        if (each.Type == type) return each.Angles;
    return none;
}

bool NewBuildSettings::IsSameBuild(const StartBuild& start, const NewBuildValue& piece) const {
    // Grid steps become metres before the comparison: with a PlaceGrid of 1.5, step 2 and offset
    // 0.5 give 3.5. The tolerances absorb float rounding.
    return start.BuildUid == piece.Uid && Same(start.GridPosition * PlaceGrid + start.Offset, piece.Position) &&
           std::abs(start.AngleY - piece.Angle.y) < 0.1f;
}
bool NewBuildSettings::IsSameBuild(const NewBuildConstructionComponent& placeholder, const NewBuildValue& piece) {
    const engine::Transform& at = placeholder.GetTransform();
    return placeholder.ConstructionUid == piece.Uid && Same(at.Position(), piece.Position) &&
           Same(at.EulerAngles(), piece.Angle);
}

}  // namespace building

TABLE(building::NewBuildSettings, "NewBuildSettings")
