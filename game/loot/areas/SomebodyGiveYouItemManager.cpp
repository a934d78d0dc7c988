#include "game/loot/areas/SomebodyGiveYouItemManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/loot/areas/InteractionWithItemsManager.h"
#include "game/ui/highlight/UpdateInterfaceTree.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>
#include <utility>

namespace loot {

// --- The view ---

void UIUnknownContainer::SetTexts(const std::string& header, const std::string& description,
                                  const std::string& button) {
    _header->SetText(engine::Upper(header));
    _descr->SetText(description);
    _onTakeAll->Object().GetBelow<engine::Text>(engine::Inactive::Include)->SetText(button);
}
items::UISimpleCell& UIUnknownContainer::AddCell(bool isWanted, const std::string& name) {
    auto& cell = engine::Instantiate(*_cell, {.Parent = isWanted ? _required.Get() : _offered.Get()});
    cell.Object().Child("Name")->Get<engine::Text>()->SetText(name);
    return cell;
}
void UIUnknownContainer::Clear(bool hasWanted, bool hasOffered) {
    _required->SetActive(hasWanted), _offered->SetActive(hasOffered);
    _arrow->SetActive(hasWanted && hasOffered);
    for (const auto& row : {_required, _offered})
        for (engine::SceneObject* each : row->Children()) each->Destroy();
}
void UIUnknownContainer::Listen(engine::Callback<> onTakeAll) { _onTakeAll->Listen(std::move(onTakeAll)); }
void UIUnknownContainer::Unlisten() { _onTakeAll->Unlisten(); }

// --- The trade ---

void InteractionTradeManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    _isDone = !_interactionManager.GetCurrentEvent();
    _itemsRefresh.Listen(this, &InteractionTradeManager::Show);  // he may drink here, and fill that bottle, too
    Show();
}
void InteractionTradeManager::Detach() {
    _itemsRefresh.Unlisten(this);
    Extends::Detach();
}
void InteractionTradeManager::Show() {
    const EventsByRules* step = _isDone ? nullptr : _interactionManager.GetCurrentEvent();
    if (!step) return;  // it may have gone with its place
    _trade = InteractionTrade::Of(*step);
    const bool isExchange = !_trade.Wanted.empty() && !_trade.Offered.empty();
    if (isExchange) _trade.Repeat(TimesAtOnce());
    const std::string &key = step->ButtonKey, &uid = _interactionManager.CurrentObject()->Uid;
    _view->SetTexts(_localization.Get(uid, "Name"),
                    isExchange ? _localization.Get(uid, "Description")
                               : _localization.Get("Interface", _trade.Wanted.empty() ? "ContainerOpened.Description3"
                                                                                      : "ContainerOpened.Description4"),
                    key.empty() ? _localization.Get("Station", "Chest.CollectAll") : _localization.Get("Buttons", key));
    _view->Clear(!_trade.Wanted.empty(), !_trade.Offered.empty());
    const auto name = [this](const std::string& item) { return _localization.Get(item, "Name"); };
    for (const items::ItemForAdd& each : _trade.Wanted) {
        const items::Item& item = *_itemsDb.Get(each.Uid);
        _view->AddCell(true, name(each.Uid))
            .Set(item, each.Quantity, _backpacks.GetInventoryWithBags().Count(item.Uid));
    }
    for (const items::ItemForAdd& each : _trade.Offered)
        _view->AddCell(false, name(each.Uid)).Set(*_itemsDb.Get(each.Uid), each.Quantity);
}
// As often at once as he has things for: three bottles are filled together.
int InteractionTradeManager::TimesAtOnce() const {
    int times = _interactionManager.StepsLeft();
    for (const items::ItemForAdd& each : _trade.Wanted)
        times = std::min(times, _backpacks.GetInventoryWithBags().Count(each.Uid) / each.Quantity);
    return std::max(1, times);
}
void InteractionTradeManager::Listen() {
    _interfaceTree.Fire();
    _view->Listen({this, &InteractionTradeManager::Ask});
    _screenStateChange.Fire(actions::ScreenState::Backpack);
}

void InteractionTradeManager::Ask() {
    if (_isDone || _trade.Wanted.empty()) return Trade();
    items::IngredientData wanted{.OnEnough = {this, &InteractionTradeManager::Trade},
                                 .OnNotEnough = {this, &InteractionTradeManager::TellMissing},
                                 .Placement = "buy.ingridients.questObject",
                                 .RecipeUid = _trade.Wanted.front().Uid};  // its picture tells what is missing
    for (const items::ItemForAdd& each : _trade.Wanted) {
        const items::Item* item = _itemsDb.Get(each.Uid);
        wanted.Ingredients.push_back({.Thing = item->Uid, .Item = item, .Amount = each.Quantity});
    }
    _removeItems.Fire(wanted);
}
void InteractionTradeManager::TellMissing() {
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::ThingOffers)) return;  // he was offered them
    std::vector<items::ItemForAdd> missing = _trade.Wanted;
    for (items::ItemForAdd& each : missing) each.Quantity -= _backpacks.GetInventoryWithBags().Count(each.Uid);
    std::erase_if(missing, [](const items::ItemForAdd& each) { return each.Quantity <= 0; });
    _windows.Window<NoHaveItemManager, std::vector<items::ItemForAdd>>().Fire(missing);
}
void InteractionTradeManager::Trade() {
    if (std::exchange(_isDone, true)) return;
    const std::string placement = "Interaction." + _interactionManager.CurrentObject()->Uid;
    for (const items::ItemForAdd& each : _trade.Wanted) _removeItem.Fire(each.Uid, each.Quantity, placement);
    items::AddItemData offered{.Items = _trade.Offered, .Placement = placement, .IfNotEnoughPlaceThenSendToMail = true};
    _interactionManager.FinishTrade(_trade);
    _onBack.Fire();
    if (!_trade.Offered.empty()) _addItemGroup.Fire(offered);  // it may open a notice over all
}

}  // namespace loot

COMPONENT(loot::UIUnknownContainer)
SERVICE(loot::SomebodyGiveYouItemManager)
SERVICE(loot::UnknownContainerManager)
