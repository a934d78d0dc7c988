#include "game/loot/free/FreeResComponentMarker.h"

#include "engine/scene/ComponentType.h"
#include "game/world/places/LocationInteractionObject.h"

namespace loot {

void FreeResComponentMarker::FireDestroy() {
    if (LocationInteractionObject) LocationInteractionObject->FireDestroy();
}

}  // namespace loot

COMPONENT(loot::FreeResComponentMarker)
COMPONENT(loot::CanisterResComponentMarker)
