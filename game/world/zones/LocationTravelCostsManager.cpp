#include "game/world/zones/LocationTravelCostsManager.h"

#include "engine/container/Service.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/offers/missing/EnergyOfferManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/zones/LocationIslandsManager.h"
#include "game/world/zones/LocationTravelSaver.h"
#include "game/world/zones/TravelCostsProgression.h"

namespace world {

int LocationTravelCostsManager::GetCost(const std::string& location) const {
    if (const IslandInstance* island = _islands.GetInstance(location)) return island->CurrentCost;
    return _costs.GetCostFor(location, _saver.Get(location).TimesTravelled);
}
bool LocationTravelCostsManager::CanPay(const std::string& location) {
    const int current = _stamina.GetCurrent();
    if (current >= GetCost(location)) return true;
    _windows.Window<offers::EnergyOfferManager, offers::EnergyOfferData>().Fire(
        {.EnergyType = offers::EEnergyType::Craft,
         .AnalyticPlacement = "Travel." + location,
         .MaxPrice = _costs.RestorePricePerStamina() * (_stamina.GetMax() - current),
         .PortionSize = _costs.RestorePortion()});
    return false;
}
void LocationTravelCostsManager::PayForTravel(const std::string& location) {
    const int cost = GetCost(location);
    if (cost > 0) _stamina.Spend(cost);
}

}  // namespace world

SERVICE(world::LocationTravelCostsManager)
