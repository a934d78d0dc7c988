#include "game/shop/bank/VerticalShopPanelManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/shop/advanced/AdvancedShopRubrics.h"
#include "game/shop/bank/BankManager.h"
#include "game/shop/bank/VerticalShopPanel.h"
#include "game/shop/rubrics/PurchaseService.h"
#include "game/shop/rubrics/RubricsState.h"
#include "game/shop/rubrics/ShopTypes.h"

namespace shop {

VerticalShopPanelManager::VerticalShopPanelManager(UIBankView& view, VerticalShopPanelManagerNeeds needs)
    : VerticalShopPanelManagerNeeds(needs), _view(view.Shop) {
    for (const auto& each : _rubricsState.Rubrics()) {
        _changed.insert(each.get());
        each->OnSlotsChanged.Listen(this, [this, rubric = each.get()] {
            _changed.insert(rubric);
            if (_view && _view->Object().ActiveInScene()) Refresh();
        });
    }
    _rubricsState.AttentionRequired.Listen(this, &VerticalShopPanelManager::SetAttention);
    _view->Rubrics->OnCurrentRubricChanged.OnChange(this, [this](const std::string& uid) {
        for (const auto& each : _rubricsState.Rubrics())
            if (each->Uid == uid) _view->RubricButtons->Select(each->IsVirtual() ? each->ParentIfVertical : uid);
    });

    std::vector<AdvancedShopRubricTab> tabs;
    for (const auto& each : _rubricsState.Rubrics())
        if (!each->IsVirtual()) tabs.push_back({each->Uid, each->Icon, each->TitleLocalization});
    _view->RubricButtons->Show(tabs, {this, &VerticalShopPanelManager::OnRubricButtonClick});
    SetAttention();
}

void VerticalShopPanelManager::Show(const std::string& rubric) {
    Refresh();
    _view->Rubrics->SelectRubric(rubric, 0);
    _analytics.SendOpenShop();
}
void VerticalShopPanelManager::Refresh() {
    for (const auto& each : _rubricsState.Rubrics())
        if (_changed.erase(each.get()))
            _view->Rubrics->ShowRubric(*each, {this, &VerticalShopPanelManager::OnSlotClicked});
}

// A rubric without a tab counts with the one it stands in.
void VerticalShopPanelManager::SetAttention() {
    if (!_view) return;
    for (const auto& tab : _rubricsState.Rubrics()) {
        int amount = tab->AttentionSlotsAmount;
        for (const auto& each : _rubricsState.Rubrics())
            if (each->ParentIfVertical == tab->Uid) amount += each->AttentionSlotsAmount;
        _view->RubricButtons->SetAttentionAmount(tab->Uid, amount);
    }
}

void VerticalShopPanelManager::OnRubricButtonClick(const std::string& uid) {
    _view->Rubrics->SelectRubric(uid, 0.25f);
    _analytics.SendOpenRubric(uid);
}
void VerticalShopPanelManager::OnSlotClicked(SlotView& card) {
    const auto slot = card.GetSlot();
    const engine::Callback<> showDublons(
        this, [this] { _view->Rubrics->SelectRubric(Constants::RUBRIC_HARD_CURRENCY, 0.25f); });
    const auto failed = [=, this, card = engine::Ref<SlotView>(&card)](int missing) {
        if (!card) return;
        card->HandleFailedPurchase(missing,
                                   {this, [=, this] { _purchaseService.Continue(slot, missing, showDublons); }});
    };
    _purchaseService.Purchase(slot, {}, {this, failed});
}

}  // namespace shop

SERVICE(shop::VerticalShopPanelManager)
