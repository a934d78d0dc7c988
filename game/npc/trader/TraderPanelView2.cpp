#include "game/npc/trader/TraderPanelView2.h"

#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/RareTextView.h"
#include "game/items/artefacts/StarsView.h"
#include "game/items/cells/UIDragItem.h"
#include "game/items/cells/UIDragItemCell.h"
#include "game/items/storage/Cell.h"
#include "game/money/coins/CoinsType.h"
#include "game/npc/trader/UiSellContainer.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/PriceButtons.h"

namespace npc {

void ArtifactStatView::SetValue(const std::string& text) {
    _value->SetText(text);
    if (_canvasGroup) _canvasGroup->SetAlpha(text == "?" ? _startTransparent : 1);
}

void TraderSlotsView::SetValue(int min, int max, int price, bool canTrade) {
    _total->SetText(min == max ? engine::ToText(max) : engine::Format("{0}-{1}", min, max));
    _button->SetCost(price);
    _button->Toggle(canTrade);
}

void TraderPanelView2::SetSlots(TraderSlotsView* block) {
    _shopBlock->Object().SetActive(block == _shopBlock.Get());
    _breakBlock->Object().SetActive(block == _breakBlock.Get());
}
void TraderPanelView2::SetIdentifyReroll(bool on) {
    _itemBlock->SetActive(on);
    _identifyRerollBlock->SetActive(on);
}
void TraderPanelView2::SetRepair(bool on) {
    _itemBlock->SetActive(on);
    _repairBlock->SetActive(on);
}

void TraderPanelView2::ListenToItem(engine::Callback<> onInfo, engine::Callback<> onIdentify,
                                    engine::Callback<> onReroll, engine::Callback<> onRepair) {
    _infoButton->Listen(std::move(onInfo));
    _identifyButton->Listen(std::move(onIdentify));
    _rerollButton->Listen(std::move(onReroll));
    _repairButton->Listen(std::move(onRepair));
}

void TraderPanelView2::SetArtifact(const items::Cell* cell) {
    _infoButton->Object().SetActive(cell);
    _itemName->SetText(cell ? _localization->Get(cell->Thing->Uid.Uid, "Name") : "");
    _ratingStars->Show(cell ? cell->Stars : 0);
    _rarityName->Object().SetActive(cell);
    if (cell) _rarityName->Set(cell->Rare);
    ui::UISupport::SetSprite(_itemIcon.Get(), cell ? cell->Thing->Icon : "");
}

void TraderPanelView2::ShowIdentify(items::Cell* cell, int price,
                                    const std::vector<items::FightParameterValue>* parameters) {
    SetArtifact(cell);
    _noArtifactForIdentify->SetActive(!cell);
    _identifyRerollZone->SetActive(cell);
    _identifyButton->Object().SetActive(!parameters);
    _rerollButton->Object().SetActive(parameters);
    _identifyButton->SetCost(price);
    for (const auto& stat : _stats) {
        const auto* value =
            parameters ? engine::FindBy(*parameters, &items::FightParameterValue::Type, stat->Stat) : nullptr;
        stat->Object().SetActive(!parameters || value);
        stat->SetValue(value ? "+" + engine::ToText(value->Value) : "?");
    }
}
void TraderPanelView2::ShowReroll(int price, money::CoinsType currency) {
    _rerollButton->SetCurrency(currency);
    _rerollButton->SetCost(price);
}

void TraderPanelView2::ShowRepair(items::Cell* cell, int price) {
    SetArtifact(cell);
    _noArtifactForRepair->SetActive(!cell);
    _repairCells->SetActive(cell);
    _repairButton->Object().SetActive(cell);
    if (!cell) return;
    _repairButton->SetCost(price);
    _repairButton->Toggle(cell->Durability != cell->Thing->Durability);
    _mended = std::make_shared<items::Cell>();
    _mended->CopyFrom(*cell);
    _mended->Repair();
    _beforeItemCell->Set(*cell);
    _afterItemCell->Set(*_mended);
}

}  // namespace npc

COMPONENT(npc::ArtifactStatView)
COMPONENT(npc::TraderSlotsView)
COMPONENT(npc::TraderPanelView2)
