#include "game/actions/gathering/PickUtil.h"

#include "engine/container/Service.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/effects/IDecals.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Item.h"
#include "game/loot/effects/Spark.h"
#include "game/loot/nodes/GardenbedObjectsData.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/ui/alerts/AlertSignals.h"

#include <algorithm>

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
bool PickUtil::HasRoomFor(const loot::ResComponentMarker& node) const {
    const loot::GardenbedObject* row = _nodes.Get(node.Uid);
    return !row || std::ranges::any_of(row->Res, [&](const loot::ResWithProbality& each) {
        return _backpacks.GetInventoryWithBags().IsEnoughSpace(each.Uid);
    });
}
void PickUtil::ShowThatToolLacks(items::ThingUse tool) {
    const bool axe = tool == items::ThingUse::Axe;
    _alertsShow.Fire("No" + engine::ToText(tool));
    _usefulHintsShow.Fire(axe ? chains::UsefulHintsType::Axe : chains::UsefulHintsType::PickAxe);
}

}  // namespace actions

SERVICE(actions::PickUtil)
