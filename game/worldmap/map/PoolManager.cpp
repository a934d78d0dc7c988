#include "game/worldmap/map/PoolManager.h"

#include "engine/container/Service.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/IPickablePool.h"

namespace worldmap {
namespace {

// A marker that is hidden leaves all areas, so what was used up leaves the pool, too.
template <class Pool, class Thing>
void Connect(const DummyMarkerTriggerCommand& area, DummyMarker& marker, Pool& pool, Thing* thing) {
    const engine::Ref<Thing> held = thing;
    area.OnEnter.Listen(&marker, [&pool, held](DummyMarker&) {
        if (held) pool.Add(*held);
    });
    area.OnExit.Listen(&marker, [&pool, held](DummyMarker&) {
        if (held) pool.Remove(*held);
    });
}

}  // namespace

void PoolManager::Add(DummyMarker& marker) {
    const world::LocationInteractionObject* thing = marker.Marker.ObjectToMark.Get();
    if (!thing) return;
    if (thing->IsResource() && thing->ResComponentMarker()->Tools.empty())
        Connect(marker.SemiAutoPickUpRadius, marker, _pickablePool, thing->ResComponentMarker());
    if (thing->IsToolTarget()) Connect(marker.ToolUseRadius, marker, _toolTargetPool, thing->ToolTarget());
}

}  // namespace worldmap

SERVICE(worldmap::PoolManager)
