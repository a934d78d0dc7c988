#include "game/world/places/MapLocationLaddersManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/places/LadderController.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/world/places/AutoLadderManager.h"
#include "game/world/places/MapLocationLadder.h"

namespace world {

void MapLocationLaddersManager::CreateMarkers(engine::SceneObject& root) {
    for (MapLocationLadder* ladder : root.GetAllBelow<MapLocationLadder>())
        _markers.AddStation({.Root = &ladder->Object(),
                             .OnClick = {ladder, [this, ladder] { OnClick(*ladder); }},
                             .Icon = "UIicon_filter_01",
                             .Distance = 2},
                            true, 1);
}
void MapLocationLaddersManager::OnClick(MapLocationLadder& ladder) {
    const auto* climbed = ladder.Get<actions::LadderController>();
    if (!climbed || !climbed->IsEnter()) _autoLadder.Show(ladder);
}

}  // namespace world

SERVICE(world::MapLocationLaddersManager)
