#include "game/building/limits/LimitsManager.h"

#include "engine/container/Service.h"
#include "game/ui/alerts/AlertSignals.h"

namespace building {

void LimitsManager::ShowCancelAlert() {
    const std::string alert = GetLimitAlert();
    _alertsShow.Fire(alert.empty() ? "CantBuildHere" : alert);
}

}  // namespace building

STAND_IN(building::LimitsManager)
