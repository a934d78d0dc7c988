#include "game/npc/trader/BuyDefineManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/artefacts/IArtefactsContainer.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/Cell.h"
#include "game/npc/trader/ArtefactsPopupManager.h"
#include "game/npc/trader/ArtefactsRerollWindowManager.h"
#include "game/ui/windows/WindowsController.h"

namespace npc {

void BuyDefineManager::Define(items::Cell& cell, items::ArtefactOperationPlace place) {
    _windows.Window<ArtefactsPopupManager, ArtefactsPopupValue>().Fire(
        {ArtefactsPopupTypeWindow::Identify, &cell, place, {this, [this, &cell, place] { OnDefine(cell, place); }}});
}
// Reported only for the inventory: at the trader's, the payment tells of it.
void BuyDefineManager::OnDefine(items::Cell& cell, items::ArtefactOperationPlace place) {
    const int starsBefore = cell.Stars;
    _artefacts.DefineArtifact(cell);
    if (place == items::ArtefactOperationPlace::Inventory)
        _analytics.ArtefactIdentify(place, cell.Rare, starsBefore, cell.Stars);
    _itemsRefresh.Fire();
    OpenRerollWindow(cell, place);
}
void BuyDefineManager::OnReroll(items::Cell& cell, items::ArtefactOperationPlace place) {
    const int starsBefore = cell.Stars;
    _artefacts.SetCurrentToPrevious(cell.ArtefactUnique);
    _artefacts.RerollArtifact(cell);
    if (place == items::ArtefactOperationPlace::Inventory)
        _analytics.ArtefactReroll(place, cell.Rare, starsBefore, cell.Stars);
    _itemsRefresh.Fire();
    OpenRerollWindow(cell, place);
}
void BuyDefineManager::OpenRerollWindow(items::Cell& cell, items::ArtefactOperationPlace place) {
    _selection.Redraw();
    _windows.Window<ArtefactsRerollWindowManager, RerollWindowValue>().Fire(
        {&cell, place, {this, [this, &cell, place] { OnReroll(cell, place); }}});
}

}  // namespace npc

SERVICE(npc::BuyDefineManager)
