/*
 * Collects the chests' storages and looks up the warehouse's, asking anew at each call and caching
 * nothing.
 */
#include "game/items/chests/ChestsBackpack.h"

#include "engine/container/Service.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"

namespace items {

// Chests without an input storage are skipped, so the list holds no nulls.
std::vector<IStorage*> ChestsBackpack::GetAllChests(bool withWarehouse) const {
    std::vector<IStorage*> all;
    for (const stations::StationInstance* chest : _stationManager->FindInstancesByKind("ChestExtendable"))
        if (chest->StorageInput && (withWarehouse || chest->Uid != WAREHOUSE_STATION))
            all.push_back(chest->StorageInput);
    return all;
}
// Found by storage name, independent of any station.
IStorage* ChestsBackpack::GetWarehouse() const { return _containersFactory.GetSavedContainer(WAREHOUSE_STORAGE); }

}  // namespace items

SERVICE(items::ChestsBackpack)
