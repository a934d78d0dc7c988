#include "game/loot/treasures/TreasureComponentMarker.h"

#include "engine/scene/ComponentType.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/worldmap/map/LocationInteractionObject.h"

namespace loot {

void TreasureComponentMarker::FireDestroy() {
    if (LocationInteractionObject) LocationInteractionObject->FireDestroy();
}

}  // namespace loot

COMPONENT(loot::TreasureComponentMarker)
