#include "game/enemies/core/IndependentEnemyDestroyer.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace enemies {

IndependentEnemyDestroyer::IndependentEnemyDestroyer(IndependentEnemyCollector& collector,
                                                     world::MapLocationDestroyed& destroyed, world::UpToRaft& upToRaft)
    : _collector(collector) {
    const auto clear = [this](const std::string&) {
        for (engine::SceneObject* each : _collector.GetEnemiesPlace().Object().Children()) each->Destroy();
        _collector.Clear();
    };
    destroyed.Listen(this, clear);
    upToRaft.Listen(this, clear);
}

}  // namespace enemies

SERVICE(enemies::IndependentEnemyDestroyer)
