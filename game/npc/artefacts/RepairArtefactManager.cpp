/*
 * Repairs the cell at once, without opening a window. Saving and ItemsRefresh come after it, so
 * both find the cell repaired.
 */
#include "game/npc/artefacts/RepairArtefactManager.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/Cell.h"

namespace npc {

void RepairArtefactManager::OpenRepairWindow(items::Cell& cell) {
    cell.Repair();
    _dataService.Save();
    _itemsRefresh.Fire();
}

}  // namespace npc

STAND_IN(npc::RepairArtefactManager)
