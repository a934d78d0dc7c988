#include "game/world/places/LocationRoot.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace world {

void LocationRoot::Activate(bool on) { Object().SetActive(on); }
void AdvancedLocationRoot::Activate(bool on) {
    if (_forHide) _forHide->SetActive(on);
}

}  // namespace world

COMPONENT(world::LocationRoot)
COMPONENT(world::AdvancedLocationRoot)
