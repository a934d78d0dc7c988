#include "game/actions/gathering/PickUtil.h"

#include "engine/container/Service.h"
#include "game/actions/body/MovementSettings.h"

namespace actions {

float PickUtil::GetTimeToMoveOutRaft(float distance) const { return distance / _settings.Settings().OutRaft; }

}  // namespace actions

STAND_IN(actions::PickUtil)
