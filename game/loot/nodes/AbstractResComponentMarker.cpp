#include "game/loot/nodes/AbstractResComponentMarker.h"

#include "engine/scene/SceneObject.h"
#include "game/actions/effects/IDecals.h"
#include "game/loot/effects/IResDestroyer.h"
#include "game/loot/effects/Spark.h"

namespace loot {

void AbstractResComponentMarker::Awake() {
    _spark = Object().GetBelow<loot::Spark>();
    _decals = Object().GetBelow<actions::IDecals>();
    _destroyer = Object().GetBelow<IResDestroyer>();
}

}  // namespace loot
