#include "game/loot/nodes/ResComponentMarker.h"

#include "engine/scene/ComponentType.h"
#include "game/actions/effects/IDecals.h"
#include "game/loot/effects/IResDestroyer.h"
#include "game/world/places/LocationInteractionObject.h"

namespace loot {

void ResComponentMarker::FireDestroy() {
    if (LocationInteractionObject) LocationInteractionObject->FireDestroy();
    CanReset = true;
}

void ResComponentMarker::ResetState() {
    if (!CanReset) return;
    if (HasDecals()) Decals().Clear();
    if (HasDestroyer()) Destroyer().ResetState();
    CanReset = false;
}

}  // namespace loot

COMPONENT(loot::ResComponentMarker)
