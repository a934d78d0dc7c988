#pragma once
#include "engine/container/Container.h"

namespace app {
struct ItemsRefresh;
}
namespace framework {
struct IDataService;
}
namespace items {
struct Cell;
}

namespace npc {

// Has an artefact repaired; for nothing, as long as nobody asks a price.
class RepairArtefactManager final : public engine::Implements<> {
public:
    RepairArtefactManager(framework::IDataService& dataService, app::ItemsRefresh& itemsRefresh)
        : _dataService(dataService), _itemsRefresh(itemsRefresh) {}
    void OpenRepairWindow(items::Cell& cell);

private:
    framework::IDataService& _dataService;
    app::ItemsRefresh& _itemsRefresh;
};

}  // namespace npc
