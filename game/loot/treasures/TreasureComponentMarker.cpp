/*
 * Switches on a treasure's extra objects a set time after its start, and hands the news of its
 * taking on to its map interaction.
 */
#include "game/loot/treasures/TreasureComponentMarker.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/loot/treasures/TreasurePlace.h"
#include "game/world/places/LocationInteractionObject.h"

namespace loot {

void TreasureComponentMarker::Start() {
    GetWorld().Get<engine::Later>().In(this, _appearTime, [this] {
        for (const auto& each : _appearObjects) each->SetActive(true);
    });
}
void TreasureComponentMarker::FireDestroy() {
    // A treasure without a map interaction is left as it is.
    if (LocationInteractionObject) LocationInteractionObject->FireDestroy();
}

}  // namespace loot

COMPONENT(loot::TreasureComponentMarker)
