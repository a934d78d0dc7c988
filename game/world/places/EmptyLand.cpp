/*
 * Hides its object when a place loads and shows it when one is destroyed, whichever uid the signal
 * carries.
 */
#include "game/world/places/EmptyLand.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/world/places/MapLocationSignals.h"

namespace world {

void EmptyLand::Inject(MapLocationLoad& load, MapLocationDestroyed& destroyed) {
    load.Listen(this, [this](const std::string&) { Object().SetActive(false); });
    // This has to be heard while the object is inactive.
    destroyed.Listen(this, [this](const std::string&) { Object().SetActive(true); });
}

}  // namespace world

COMPONENT(world::EmptyLand)
