#pragma once
#include "engine/container/Requests.h"

#include <vector>

namespace stations {
class StationManager;
}

namespace items {

class ContainersFactory;
struct IStorage;

// What lies in the player's chests, as they stand now.
class ChestsBackpack final : public engine::Implements<> {
public:
    static constexpr const char* WAREHOUSE_STATION = "static.building.Warehouse1";  // the store of the yard
    static constexpr const char* WAREHOUSE_STORAGE = "Inputstatic.building.Warehouse1";

    ChestsBackpack(engine::Lazy<stations::StationManager> stationManager, ContainersFactory& containersFactory)
        : _stationManager(std::move(stationManager)), _containersFactory(containersFactory) {}
    std::vector<IStorage*> GetAllChests(bool withWarehouse) const;
    IStorage* GetWarehouse() const;  // none before it is built

private:
    engine::Lazy<stations::StationManager> _stationManager;
    ContainersFactory& _containersFactory;
};

}  // namespace items
