#include "game/actions/body/StealthManager.h"

#include "engine/container/Service.h"
#include "game/actions/body/BodySignals.h"

namespace actions {

void StealthManager::Set(bool on) {
    IsStealth = on;
    _stealthEnable.Fire(on);
}

}  // namespace actions

SERVICE(actions::StealthManager)
