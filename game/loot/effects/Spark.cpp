#include "game/loot/effects/Spark.h"

#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"

namespace loot {

void Spark::Awake() { _particleSystem = Get<engine::Particles>(); }
void Spark::Show(engine::Vector3 point, engine::Callback<> onEnd) {
    if (!_particleSystem) return onEnd();
    GetTransform().SetPosition(point);
    _particleSystem->Play();
    if (onEnd) GetWorld().Get<engine::Later>().In(this, 2 * _particleSystem->Duration(), [onEnd] { onEnd(); });
}

}  // namespace loot

COMPONENT(loot::Spark)
