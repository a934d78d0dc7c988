#include "game/offers/subscription/SubscriptionState.h"

#include "engine/container/Service.h"
#include "engine/device/Store.h"
#include "game/craft/stamina/CraftStaminaManager.h"
#include "game/framework/storage/IDataService.h"
#include "game/offers/subscription/SubscriptionTables.h"

#include <algorithm>

namespace offers {

SubscriptionState::SubscriptionState(SubscriptionStateNeeds needs) : SubscriptionStateNeeds(needs) {
    Read();
    _store.OwnedChanged.Listen(this, &SubscriptionState::OnOwnedChanged);
}

void SubscriptionState::Read() {
    const std::vector<std::string> owned = _store.Owned();
    _hasSubscription = std::ranges::any_of(owned, [this](const auto& uid) { return _table.Find(uid) != nullptr; });
    _hasProVersion = std::ranges::count(owned, PRO_VERSION) > 0;
    _reward = {.ExtendWarehouse = _settings.ExtendWarehouse};
    if (!_hasSubscription) return;
    _reward.FlySpeedCoef = (100 + _settings.UpFlySpeed) / 100;
    _reward.NoiseCoef = _settings.LessNoise / 100;
    _reward.MoreProcesses = _settings.MoreProcesses;
}

void SubscriptionState::OnOwnedChanged() {
    const bool hadSubscription = _hasSubscription, hadProVersion = _hasProVersion;
    Read();
    if ((_hasSubscription && !hadSubscription) || (_hasProVersion && !hadProVersion))
        craft::CraftStaminaManager::FillNextTime(_dataService);
    if (_hasSubscription != hadSubscription) _changed.Fire(_hasSubscription);
    if (_hasProVersion != hadProVersion) _onGetProVersion.Fire(_hasProVersion);
}

}  // namespace offers

SERVICE(offers::SubscriptionState)
