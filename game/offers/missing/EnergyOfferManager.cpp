#include "game/offers/missing/EnergyOfferManager.h"

#include "engine/container/Service.h"
#include "game/ui/alerts/AlertSignals.h"

namespace offers {

void EnergyOfferManager::Show() {
    _alertsShow.Fire("NoStamina");
    CloseSelf();
}

}  // namespace offers

STAND_IN(offers::EnergyOfferManager)
