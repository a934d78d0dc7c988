#include "game/actions/gathering/PickUtil.h"

#include "engine/container/Service.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/effects/IDecals.h"
#include "game/loot/effects/Spark.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"

namespace actions {

void PickUtil::AddItem(loot::AbstractResComponentMarker& marker, int quantity) { _resHit.Fire(marker, quantity); }
void PickUtil::ShowSpark(loot::AbstractResComponentMarker& marker, engine::Vector3 point) {
    if (marker.HasSpark()) marker.Spark().Show(point);
}
std::optional<engine::Vector3> PickUtil::TryShowDecals(loot::AbstractResComponentMarker& marker,
                                                       std::optional<engine::Vector3> viewPoint) {
    const auto point = marker.HasDecals() ? marker.Decals().TryGetRayCastPoint(viewPoint) : std::nullopt;
    if (point) marker.Decals().Show(*point);
    return point;
}
float PickUtil::GetTimeToMoveOutRaft(float distance) const { return distance / _settings.Settings().OutRaft; }

}  // namespace actions

SERVICE(actions::PickUtil)
