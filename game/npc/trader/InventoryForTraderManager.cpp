#include "game/npc/trader/InventoryForTraderManager.h"

#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/InventoryInfoManagerNEW.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIFilteredDragContainerDisplay.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/Cell.h"
#include "game/npc/trader/UIInventoryPanelForShop.h"
#include "game/shop/mail/MailManager.h"

namespace npc {

InventoryForTraderManager::InventoryForTraderManager(UIInventoryPanelForShop* view,
                                                     InventoryForTraderManagerNeeds needs)
    : PanelManager(view), InventoryForTraderManagerNeeds(needs) {}

std::vector<items::IStorage*> InventoryForTraderManager::Shown() const {
    return {&_backpacks.GetEquipmentStorage(), &_backpacks.GetBeltStorage(),
            &_backpacks.GetInventoryWithBags().Storage()};
}
void InventoryForTraderManager::SetArtifacts() {
    _parametersRefresh.Fire();
    const std::vector<items::IStorage*> shown = Shown();
    _selection.Register(shown);
    ShowFinds();
    _selection.Deselect();
}
void InventoryForTraderManager::ShowFinds() {
    const std::vector<items::IStorage*> shown = Shown();
    _view->Equipment().Set(*shown[0], _backpacks.GetBelt());
    _view->SetArtifacts(*shown[2]);
}
void InventoryForTraderManager::Detach() {
    _selection.Unregister(Shown());
    PanelManager::Detach();
}

void InventoryForTraderManager::Listen() {
    if (std::exchange(_isListening, true)) return;
    using Touch = UIInventoryPanelForShop::Touch;
    const Touch click(this, &InventoryForTraderManager::OnItemClick);
    _selection.Listen({this, &InventoryForTraderManager::OnRefresh});
    _view->Equipment().Listen(click, {this, &InventoryForTraderManager::OnEquipmentDrag}, &_dragItem);
    _view->Inventory().Listen(click, {this, &InventoryForTraderManager::OnBackpackDrag}, &_dragItem);
    ShowFinds();
}
void InventoryForTraderManager::Unlisten() {
    if (!std::exchange(_isListening, false)) return;
    _selection.Unlisten({this, &InventoryForTraderManager::OnRefresh});
    PanelManager::Unlisten();
}
void InventoryForTraderManager::OnRefresh() { _view->Refresh(); }

void InventoryForTraderManager::OnItemClick(int index, items::IStorage& storage) { _selection.OnClick(index, storage); }
void InventoryForTraderManager::OnEquipmentDrag(int index, items::IStorage&) {
    const items::Cell* picked = _selection.Selected();
    if (!picked || !picked->Thing) return;
    const UiEquipmentContainer& equipment = _view->Equipment();
    const items::ThingClass kind = picked->Thing->Kind;
    const int place = equipment.GetIndex(kind, index);
    if (place < 0) return;
    items::IStorage& storage = *equipment.GetStorage(kind);
    if (_selection.OnDrag(place, storage)) _selection.Select(place, storage);
}
void InventoryForTraderManager::OnBackpackDrag(int index, items::IStorage& storage) {
    if (_selection.OnDrag(index, storage)) _selection.Select(index, storage);
}

void InventoryForTraderManager::GiveBack(items::Cell& cell, const std::string& source) {
    if (!cell.Thing) return;
    items::UIFilteredDragContainerDisplay& grid = _view->Inventory();
    const bool wasWorn = source == "Belt" || source == "Equipment";
    if (wasWorn ? _view->Equipment().TryPut(cell) : grid.TryPutSpecific(cell, source)) return;
    if (grid.TryPutCurrent(cell) || grid.TryPutNew(cell)) return;
    _mail.PutMessage(shop::MailMessage::Of(cell, "Trader"));
    cell.Reset();
}

}  // namespace npc

SERVICE(npc::InventoryForTraderManager)
