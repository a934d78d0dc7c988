/*
 * Turns a press into the _skipActiveZone signal, which ReloadManager judges, and always returns
 * true.
 */
#include "game/actions/reload/Reload.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"

namespace actions {

bool Reload::Act(items::Cell*) { return _skipActiveZone.Fire(), true; }

}  // namespace actions

SERVICE(actions::Reload)
