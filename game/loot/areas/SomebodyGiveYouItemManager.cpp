#include "game/loot/areas/SomebodyGiveYouItemManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/areas/InteractionObjectsModel.h"
#include "game/offers/missing/TryRemoveItems.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"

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
void UIUnknownContainer::Clear() {
    for (const auto& row : {_required, _offered})
        for (engine::SceneObject* each : row->Children()) each->Destroy();
}
void UIUnknownContainer::Listen(engine::Callback<> onTakeAll) { _onTakeAll->Listen(std::move(onTakeAll)); }
void UIUnknownContainer::Unlisten() { _onTakeAll->Unlisten(); }

// --- The trade ---

void InteractionTradeManager::Attach(engine::Transform& parent) {
    Extends::Attach(parent);
    const EventsByRules* step = _interactionManager.GetCurrentEvent();
    _isDone = !step;
    if (!step) return;
    _trade = InteractionTrade::Of(*step);
    const std::string& key = step->ButtonKey;
    _view->SetTexts(_localization.Get(_interactionManager.CurrentObject()->Uid, "Name"),
                    _localization.Get("Interface", _trade.Wanted.empty() ? "ContainerOpened.Description3"
                                                                         : "ContainerOpened.Description4"),
                    key.empty() ? _localization.Get("Station", "Chest.CollectAll") : _localization.Get("Buttons", key));
    _view->Clear();
    const auto name = [this](const std::string& item) { return _localization.Get(item, "Name"); };
    for (const items::ItemForAdd& each : _trade.Wanted) {
        const items::Item& item = *_itemsDb.Get(each.Uid);
        _view->AddCell(true, name(each.Uid))
            .Set(item, each.Quantity, _backpacks.GetInventoryWithBags().Count(item.Uid));
    }
    for (const items::ItemForAdd& each : _trade.Offered)
        _view->AddCell(false, name(each.Uid)).Set(*_itemsDb.Get(each.Uid), each.Quantity);
}
void InteractionTradeManager::Listen() {
    _view->Listen({this, &InteractionTradeManager::Ask});
    _screenStateChange.Fire(actions::ScreenState::Backpack);
}

void InteractionTradeManager::Ask() {
    if (_isDone || _trade.Wanted.empty()) return Trade();
    offers::IngredientData wanted{.OnEnough = {this, &InteractionTradeManager::Trade},
                                  .Placement = "buy.ingridients.questObject"};
    for (const items::ItemForAdd& each : _trade.Wanted) {
        const items::Item* item = _itemsDb.Get(each.Uid);
        wanted.Ingredients.push_back({.Thing = item->Uid, .Item = item, .Amount = each.Quantity});
    }
    _removeItems.Fire(wanted);
}
void InteractionTradeManager::Trade() {
    if (std::exchange(_isDone, true)) return;
    const std::string placement = "Interaction." + _interactionManager.CurrentObject()->Uid;
    for (const items::ItemForAdd& each : _trade.Wanted) _removeItem.Fire(each.Uid, each.Quantity, placement);
    items::AddItemData offered{.Items = _trade.Offered, .Placement = placement, .IfNotEnoughPlaceThenSendToMail = true};
    if (!_trade.Offered.empty()) _addItemGroup.Fire(offered);
    _interactionManager.FinishTrade(_trade);
    _onBack.Fire();
}

}  // namespace loot

COMPONENT(loot::UIUnknownContainer)
SERVICE(loot::SomebodyGiveYouItemManager)
SERVICE(loot::UnknownContainerManager)
