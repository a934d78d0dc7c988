#include "game/npc/trader/ArtefactsPopupManager.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/IArtefactShower.h"
#include "game/items/artefacts/ParameterInfoView.h"
#include "game/items/artefacts/RareView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace npc {

using Option = items::ArtefactCostOptions;

std::string WatchText(const framework::LocalizationManager& localization, int watched, int all) {
    return all == 1 ? localization.Get("Buttons", "Video") : localization.GetText("WatchVideo.Count", watched, all);
}

// --- What it looks like ---

void ArtefactsPopupBlock::Listen(engine::Callback<Option> onPay, engine::Callback<> onClose) {
    for (const auto& [button, by] : {std::pair(_buyButton, Option::Hard),
                                     {_softButton, Option::Soft},
                                     {_ferriteButton, Option::Ferrite},
                                     {_videoButton, Option::Video},
                                     {_freeButton, Option::Free}})
        button->Listen({this, [onPay, by = by] { onPay(by); }});
    _closeButton->Listen(std::move(onClose));
}
void ArtefactsPopupBlock::Unlisten() {
    for (const auto& button : {_buyButton, _videoButton, _ferriteButton, _softButton, _freeButton, _closeButton})
        button->Unlisten();
}
void ArtefactsPopupBlock::SetCost(const ArtefactPrice& price, const std::string& watched) {
    for (const auto& [button, text, cost] : {std::tuple(_buyButton, _costText, price.Hard),
                                             {_softButton, _costSoftText, price.Soft},
                                             {_ferriteButton, _costFerriteText, price.Ferrite}}) {
        button->Object().SetActive(cost > 0);
        text->SetText(engine::ToText(cost));
    }
    _videoButton->Object().SetActive(price.Video > 0);
    _videoWatchText->SetText(watched);
    _freeButton->Object().SetActive(price.IsFree());
}
void ArtefactsPopupBlock::SetCell(const items::Cell& cell, const std::vector<items::WindowView>& parameters) {
    ui::UISupport::SetSprite(_itemIcon.Get(), cell.Thing->Icon);
    _rareView->Show(cell.Rare);
    _starsView->Show(cell.Stars);
    if (_parameters) _parameters->SetActive(!parameters.empty());
    for (std::size_t i = 0; i < _parameterViews.size(); ++i) {
        _parameterViews[i]->Object().SetActive(i < parameters.size());
        if (i >= parameters.size()) continue;
        items::WindowView row = parameters[i];
        row.AddValue.clear();
        _parameterViews[i]->Set(row);
    }
}

ArtefactsPopupBlock* ArtefactsPopupView::SetBlock(ArtefactsPopupTypeWindow type) {
    ArtefactsPopupBlock* current = nullptr;
    for (const auto& block : _blocks) {
        block->Object().SetActive(block->TypeWindow == type);
        if (block->TypeWindow == type) current = block.Get();
    }
    if (!current) engine::LogError("\"ArtefactsPopup\" has no block " + engine::ToText(type));
    return current;
}
void ArtefactsPopupView::Unlisten() {
    for (const auto& block : _blocks) block->Unlisten();
}

// --- What it does ---

void ArtefactsPopupManager::Open(ArtefactsPopupValue value) {
    _value = std::move(value);
    const items::Cell& cell = *_value.Cell;
    const std::string& item = cell.Thing->Uid.Uid;
    const bool isFix = _value.WindowType == ArtefactsPopupTypeWindow::Fix;
    const auto price = ArtefactPrice::Of(isFix ? _costs.GetRepairCosts(cell, _value.InInventory)
                                               : _costs.GetDefineCosts(cell, _value.InInventory));
    _hasPrice = price.has_value();
    _offer = {.Find = ShownFind(*_value.Cell),
              .Price = price.value_or(ArtefactPrice()),
              .Placement = engine::Format("artefact.{0}.{1}", engine::ToText(_value.WindowType), item),
              .WatchKey = engine::Format("{0}.{1}.{2}.{3}", item, cell.Rare, cell.Stars, cell.ArtefactUnique),
              .OnWatched = {this, &ArtefactsPopupManager::SetView}};
}

void ArtefactsPopupManager::Listen() {
    ArtefactsPopupBlock* block = _view->SetBlock(_value.WindowType);
    if (!block || !_hasPrice) return CloseSelf();
    const engine::Callback<> close(this, [this] { CloseSelf(); });
    block->Listen({this, &ArtefactsPopupManager::OnPay}, close);
    _view->ListenClose(close);
    SetView();
}
void ArtefactsPopupManager::SetView() {
    ArtefactsPopupBlock* block = _view->SetBlock(_value.WindowType);
    const items::Cell* cell = _offer.Find.Get();
    if (!block || !cell) return;
    block->SetCost(_offer.Price, WatchText(_localization, _payment.Watched(_offer.WatchKey), _offer.Price.Video));
    block->SetCell(*cell, _artefactShower.GetArtefactInfo(cell->ArtefactUnique));
}

void ArtefactsPopupManager::OnPay(Option by) {
    _offer.OnPaid = {this, [this, by, onBuy = _value.OnBuy] {
                         if (by == Option::Free && _value.WindowType == ArtefactsPopupTypeWindow::Fix)
                             _costs.SetFreeRepair();
                         CloseSelf();
                         onBuy();
                     }};
    _payment.Pay(by, _offer);
}

}  // namespace npc

COMPONENT(npc::ArtefactsPopupBlock)
COMPONENT(npc::ArtefactsPopupView)
SERVICE(npc::ArtefactsPopupManager)
TRAIT(npc::ArtefactsPopupManager, ui::RequiredPauseSettings())
