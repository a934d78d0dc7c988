/*
 * Runs the panel in which wanted items are laid down, and the window that lists them when they do
 * not suffice. Attach takes the trade from the current step and fetches a container for it; Listen
 * ties the container to the selection. Each successful drop is then checked against the trade.
 * When enough lies there, the container is emptied, any surplus is returned and InteractionManager
 * finishes the step.
 */
#include "game/loot/areas/InteractionWithItemsManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/framework/localization/Localization.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/selection/SelectionManager.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace loot {
namespace {

// Cells and names go together by index, and each filled cell needs its name field. Items beyond
// the last cell are not shown, and cells beyond the last item are hidden.
void ShowItems(const std::vector<engine::Ref<items::UISimpleCell>>& cells,
               const std::vector<engine::Ref<engine::Text>>& names, const std::vector<items::ItemForAdd>& items,
               const items::Items& table, const framework::LocalizationManager& texts) {
    for (std::size_t i = 0; i < cells.size(); ++i) {
        cells[i]->Show(i < items.size());
        if (i >= items.size()) continue;
        cells[i]->Set(*table.Get(items[i].Uid), items[i].Quantity);
        names.at(i)->SetText(texts.Get(items[i].Uid, "Name"));
    }
}

}  // namespace

// --- The views ---

void UIInteractionWithItem::Set(items::IStorage& storage, const std::string& name, const std::string& want) {
    _inventory->Initialize(storage, true);
    _name->SetText(name);
    _wantItem->SetText(want);
}
void UIInteractionWithItem::SetWanted(const std::vector<items::ItemForAdd>& wanted, const items::Items& table,
                                      const framework::LocalizationManager& texts) {
    ShowItems(_items, _itemsName, wanted, table, texts);
}
void UIInteractionWithItem::Listen(const items::AbstractDragCell::Touch& click,
                                   const items::AbstractDragCell::Touch& drop, items::UIDragItem* dragItem) {
    _inventory->Listen(click, drop, dragItem);
}
void UIInteractionWithItem::Unlisten() { _inventory->Unlisten(); }
void UIInteractionWithItem::Refresh() { _inventory->Refresh(); }

void NoHaveItemView::Set(const std::vector<items::ItemForAdd>& missing, const items::Items& table,
                         const framework::LocalizationManager& texts) {
    ShowItems(_slots, _slotForNames, missing, table, texts);
}
void NoHaveItemView::Listen(const engine::Callback<>& close) {
    for (const auto& each : _onCloseButtons) each->Listen(close);
    // The window's own way of closing gets the same callback as the buttons.
    ListenClose(close);
}
void NoHaveItemView::Unlisten() {
    for (const auto& each : _onCloseButtons) each->Unlisten();
}
void NoHaveItemManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
}

// --- What is laid down ---

void InteractionWithItemsManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    // There is none when nothing has been touched yet or the object is spent.
    const EventsByRules* step = _interactionManager.GetCurrentEvent();
    if (!step) return;
    _trade = InteractionTrade::Of(*step);
    const std::string& uid = _interactionManager.CurrentObject()->Uid;
    // Sized by the wanted entries, so "KeyCard/2,Key" makes 2. The uid in the name gives each kind
    // of object a container of its own.
    _storage = &_containersFactory.Container("NpcBackpack_" + uid, static_cast<int>(_trade.Wanted.size()),
                                             static_cast<int>(_trade.Wanted.size()));
    const std::string name = _localization.Get(uid, "Name");
    _view->Set(*_storage, name, name + " " + _localization.Get("Npc", "WantItem"));
    _view->SetWanted(_trade.Wanted, _itemsDb, _localization);
}
void InteractionWithItemsManager::Listen() {
    if (!_storage) return;
    // The container has to be known to the selection before clicks and drops arrive; the refresh
    // at the end brings the display up to date.
    _selection.Register({_storage.Get()});
    _selection.Listen({this, &InteractionWithItemsManager::Refresh});
    // Clicks go straight to the selection, while drops take the way through OnDrag, where the
    // trade is checked.
    _view->Listen({&_selection, &items::SelectionManager::OnClick}, {this, &InteractionWithItemsManager::OnDrag},
                  _dragItem);
    _selection.Refresh();
}
void InteractionWithItemsManager::Unlisten() {
    if (!_storage) return;
    _selection.Unlisten({this, &InteractionWithItemsManager::Refresh});
    _selection.Unregister({_storage.Get()});
    Extends::Unlisten();
}

bool InteractionWithItemsManager::OnDrag(int index, items::IStorage& storage) {
    // The selection moves the item first, because the check counts what already lies in the
    // container.
    const bool isPut = _selection.OnDrag(index, storage);
    if (isPut) TakeIfEnough();
    return isPut;
}
void InteractionWithItemsManager::TakeIfEnough() {
    // Sums over the cells, as one kind of item may lie there in several stacks.
    const auto held = [this](const std::string& uid) {
        int count = 0;
        for (const items::Cell& cell : _storage->Cells())
            if (cell.Thing && cell.Thing->Uid.Uid == uid) count += cell.Quantity;
        return count;
    };
    const bool isFull =
        std::ranges::all_of(_storage->Cells(), [](const items::Cell& each) { return each.Thing != nullptr; });
    const bool isEnough = std::ranges::all_of(
        _trade.Wanted, [&](const items::ItemForAdd& each) { return held(each.Uid) >= each.Quantity; });
    // While a cell is still free the player can go on laying things down, so the window comes only
    // when all are taken.
    if (!isEnough && isFull) _windows.Window<NoHaveItemManager, std::vector<items::ItemForAdd>>().Fire(_trade.Wanted);
    if (!isEnough) return;
    // Worked out before the container is cleared, since held counts its cells. With Key/2 wanted
    // and 5 laid down, 3 go back; what finds no place is to go to the mail.
    items::AddItemData back{.Placement = "Interaction", .IfNotEnoughPlaceThenSendToMail = true};
    for (const items::ItemForAdd& each : _trade.Wanted)
        if (const int more = held(each.Uid) - each.Quantity; more > 0) back.Items.Put(each.Uid, more);
    _storage->Clear(true);
    if (!back.Items.Items.empty()) _addItems.Fire(back);
    // Comes before OnBack, so the step is already counted when the panel is left.
    _interactionManager.FinishTrade(_trade);
    _onBack.Fire();
}

}  // namespace loot

COMPONENT(loot::UIInteractionWithItem)
COMPONENT(loot::NoHaveItemView)
SERVICE(loot::InteractionWithItemsManager)
SERVICE(loot::NoHaveItemManager)
