#include "game/actions/reload/Reload.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"

namespace actions {

void Reload::Act(items::Cell*) { _skipActiveZone.Fire(); }

}  // namespace actions

SERVICE(actions::Reload)
