#include "game/npc/trader/RepairArtefactManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/Cell.h"
#include "game/npc/trader/ArtefactsPopupManager.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

void RepairArtefactManager::OpenRepairWindow(items::Cell& cell) {
    constexpr auto place = items::ArtefactOperationPlace::Inventory;
    _windows.Window<ArtefactsPopupManager, ArtefactsPopupValue>().Fire(
        {ArtefactsPopupTypeWindow::Fix, &cell, place, {this, [this, &cell] { OnRepair(cell, place); }}});
}
void RepairArtefactManager::OnRepair(items::Cell& cell, items::ArtefactOperationPlace place) {
    cell.Repair();
    _analytics.ArtefactRepair(place, cell.Rare, cell.Stars);
    _dataService.Save();
    _itemsRefresh.Fire();
    _selection.Redraw();
}

}  // namespace npc

SERVICE(npc::RepairArtefactManager)
