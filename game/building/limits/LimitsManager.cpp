#include "game/building/limits/LimitsManager.h"

#include "engine/container/Service.h"
#include "game/building/limits/IBuildLimit.h"
#include "game/ui/alerts/AlertSignals.h"

#include <algorithm>

namespace building {

bool LimitsManager::IsNotLimit(engine::Vector3 position, const NewConstructionsValue& construction) {
    const auto refuses = std::ranges::find_if(_limits, [&](auto* each) { return !each->IsOk(position, construction); });
    _lastLimit = refuses == _limits.end() ? nullptr : *refuses;
    return !_lastLimit;
}
void LimitsManager::SetTrigger(PreviewTrigger& trigger) {
    for (IBuildLimitWithTrigger* each : _limitsWithTriggers) each->SetTrigger(trigger);
}
std::string LimitsManager::GetLimitAlert() const { return _lastLimit ? _lastLimit->AlertIfNotOk() : ""; }
void LimitsManager::ShowCancelAlert() {
    const std::string alert = GetLimitAlert();
    _alertsShow.Fire(alert.empty() ? "DoesntFit" : alert);
}

}  // namespace building

SERVICE(building::LimitsManager)
