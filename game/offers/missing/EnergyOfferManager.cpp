#include "game/offers/missing/EnergyOfferManager.h"

#include "engine/container/Service.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowSignals.h"

namespace offers {

void EnergyOfferManager::Show() {
    _alertsShow.Fire("NoStamina");
    _onBack.Fire();
}

}  // namespace offers

STAND_IN(offers::EnergyOfferManager)
