#include "game/enemies/dormant/TargetChangeMonstersState.h"

#include "engine/scene/ComponentType.h"
#include "game/creatures/noise/AnxietySignals.h"

namespace enemies {

void TargetChangeMonstersState::Init(creatures::IEnemyModel& model) {
    TargetChangeIndependentEnemyState::Init(model);
    _anxietyMax->Listen(this, [this](bool) { SetAggressive(); });
}

}  // namespace enemies

COMPONENT(enemies::TargetChangeMonstersState)
