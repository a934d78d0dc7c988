/*
 * Shows an object and destroys it after a delay.
 */
#include "game/gunfight/dormant/SelfDestroyObject.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"

namespace gunfight {

void SelfDestroyObject::Launch() {
    Object().SetActive(true);
    // A second launch starts the delay afresh; without this the first timer would still end the
    // object early.
    _current.Cancel();
    _current = GetWorld().Get<engine::Later>().In(this, _delay, &SelfDestroyObject::SelfDestroy, engine::Timing::Real);
}
void SelfDestroyObject::SelfDestroy() {
    _current.Cancel();
    Object().Destroy();
}

}  // namespace gunfight

COMPONENT(gunfight::SelfDestroyObject)
