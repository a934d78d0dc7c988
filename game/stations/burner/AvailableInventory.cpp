#include "game/stations/burner/AvailableInventory.h"

#include "engine/container/Service.h"
#include "game/items/backpack/DragInventoryManagerExtendable.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/stations/burner/FuelSettings.h"

namespace stations {

void AvailableInventory::SetAvailable(const std::string& panel) {
    if (panel == "LongUnlock") return _inventory->SetAvailableItems(_longUnlock->GetNeededItems());
    if (panel != "Burner") return Reset();
    std::vector<std::string> fuel;
    for (const FuelValue& kind : _settings.GetAll()) fuel.push_back(kind.ItemUid);
    _inventory->SetAvailableItems(fuel);
}
void AvailableInventory::Reset() { _inventory->ResetAvailable(); }

}  // namespace stations

SERVICE(stations::AvailableInventory)
