#pragma once
#include "game/offers/missing/OfferWindow.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
class ResourceManager;
}
namespace framework {
class LocalizationManager;
class TextLocalization;
}  // namespace framework
namespace items {
struct ItemsForAdd;
}
namespace shop {
class AdaptiveHintCell;
}
namespace ui {
class SmoothDisappearManager;
}

namespace offers {

class TimeOfferPurchaseService;

// Cells for the things that an offer holds: a card has a group of one, of three and of six.
class TimeOfferCellsView final : public engine::Component {
public:
    FIELDS(_cells)
    std::size_t Count() const { return _cells.size(); }
    void SetSlots(const items::ItemsForAdd& things);

private:
    std::vector<engine::Ref<shop::AdaptiveHintCell>> _cells;
};

// An offer's card. Each has a template of its own, which leaves out what it has no room for; while it is seen, it
// follows the time that is left.
class TimeOfferView final : public engine::Component {
public:
    void Inject(const shop::AdvancedShopHelper& products, framework::LocalizationManager& localization) {
        _products = &products;
        _localization = &localization;
    }
    FIELDS(_image, _bg, _title, _description, _timer, _limit, _cells, _buy, _no)
    void Init(const TimeOfferSet::Offer& offer);
    void Listen(engine::Callback<> buy, engine::Callback<> no);

private:
    void OnEnable() override;
    void OnDisable() override { _following.Clear(); }
    void Follow();

    const shop::AdvancedShopHelper* _products = nullptr;
    framework::LocalizationManager* _localization = nullptr;
    TimeOfferSet::Offer _offer;
    engine::Bag _following;
    engine::Ref<engine::Image> _image, _bg;
    engine::Ref<framework::TextLocalization> _title, _description;
    engine::Ref<engine::Text> _timer, _limit;
    std::vector<engine::Ref<TimeOfferCellsView>> _cells;  // the one with as many cells as there are things is shown
    engine::Ref<shop::VerticalShopSlotButtons> _buy;
    engine::Ref<ui::UISimpleButton> _no;
};

// The window's tab for one of several offers.
class TimeOfferTabView final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _title, _inactiveImage, _activeImage, _discount, _discountText)
    void Set(const std::string& title, int discount, bool isActive);

private:
    engine::Ref<framework::TextLocalization> _title;
    engine::Ref<engine::SceneObject> _inactiveImage, _activeImage, _discount;
    engine::Ref<engine::Text> _discountText;
};

class TimeOfferWindow final : public ui::SlidingWindowPrefab {
public:
    void Inject(engine::Container& di, app::ResourceManager& resources) {
        _di = &di;
        _resources = &resources;
    }
    FIELDS_AFTER(ui::SlidingWindowPrefab, _close, _tabs, _leftButton, _rightButton, _offerPlace)
    void Listen(engine::Callback<> close, engine::Callback<int> step);
    void Unlisten() override;
    // A tab for each, when there are several: as many as there is room for, with the current one among them.
    void SetTabs(const std::vector<TimeOfferSet::Offer>& offers, const TimeOfferSet::Offer& current,
                 const shop::AdvancedShopHelper& products, const engine::Callback<const std::string&>& select);
    TimeOfferView& ShowOffer(const TimeOfferSet::Offer& offer);

private:
    engine::Container* _di = nullptr;
    app::ResourceManager* _resources = nullptr;
    engine::Ref<ui::UISimpleButton> _close, _leftButton, _rightButton;
    std::vector<engine::Ref<TimeOfferTabView>> _tabs;
    engine::Ref<engine::SceneObject> _offerPlace;
    struct Card {
        std::string Uid;
        engine::Ref<TimeOfferView> View;
    };
    std::vector<Card> _offerViews;  // made once for each offer
};

struct TimeOfferManagerNeeds {
    using FromContainer = void;
    TimeOfferSet& _offers;
    TimeOfferPurchaseService& _purchases;
    const shop::AdvancedShopHelper& _products;
    ui::SmoothDisappearManager& _smoothDisappear;
};

// Shows the time offers, one at a time. Without any it closes.
class TimeOfferManager final : public engine::Extends<ui::WindowManager<TimeOfferWindow>, ui::IPopUp>,
                               TimeOfferManagerNeeds {
public:
    TimeOfferManager(TimeOfferWindow* view, TimeOfferManagerNeeds needs);
    void Show() override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void Refresh();
    void Step(int by);  // 1: shows the next offer, -1: the one before
    void OnBuy(const TimeOfferSet::Offer& offer);
    bool _isShown = false;
};

}  // namespace offers
