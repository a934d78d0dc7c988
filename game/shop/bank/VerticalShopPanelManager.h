#pragma once
#include "engine/container/Requests.h"

#include <set>
#include <string>

namespace ads {
class AnalyticsRaft;
}

namespace shop {

class PurchaseService;
class RubricsState;
class SlotView;
class UIBankView;
class VerticalShopPanel;
struct IVerticalRubric;

struct VerticalShopPanelManagerNeeds {
    using FromContainer = void;
    RubricsState& _rubricsState;
    PurchaseService& _purchaseService;
    ads::AnalyticsRaft& _analytics;
};

// Fills the shop's window, and sells what is tapped.
class VerticalShopPanelManager final : public engine::Implements<>, VerticalShopPanelManagerNeeds {
public:
    VerticalShopPanelManager(UIBankView& view, VerticalShopPanelManagerNeeds needs);
    void Show(const std::string& rubric);
    void Refresh();  // shows what has changed since the last time

private:
    void SetAttention();
    void OnRubricButtonClick(const std::string& uid);
    void OnSlotClicked(SlotView& card);
    const engine::Ref<VerticalShopPanel> _view;
    std::set<const IVerticalRubric*> _changed;
};

}  // namespace shop
