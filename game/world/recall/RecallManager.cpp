#include "game/world/recall/RecallManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerPlaces.h"

namespace world {

void RecallManager::ReturnToRaft() { _onRaft.SetOnFreePosition(); }

}  // namespace world

STAND_IN(world::RecallManager)
