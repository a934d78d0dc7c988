#pragma once
#include "game/npc/trader/ArtefactPayment.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace app {
struct AddItemGroup;
}
namespace engine {
class Animator;
class Image;
class Later;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace items {
class ParameterInfoViewForReroll;
class RareView;
struct IArtefactShower;
struct IArtefactsContainer;
struct WindowView;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace npc {

struct RerollWindowValue {
    items::Cell* Cell = nullptr;
    items::ArtefactOperationPlace PlaceFrom = items::ArtefactOperationPlace::Inventory;
    engine::Callback<> OnBuy;  // another roll is paid
};

// A button that tells what it brings.
class UIButtonDifferentCurrency final : public engine::Component {
public:
    FIELDS(_button, _cost, _currencyIcon)
    void SetCost(items::ArtefactCostOptions currency, int cost);
    ui::UISimpleButton& Button() const { return *_button; }

private:
    engine::Ref<ui::UISimpleButton> _button;
    engine::Ref<engine::Text> _cost;
    engine::Ref<engine::Image> _currencyIcon;
};

class ArtefactsRerollWindowView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _buyHardButton, _buySoftButton, _buyFerriteButton, _buyVideoButton,
                 _takeButton, _closeButton, _sellButton, _costText, _costSoftText, _costFerriteText, _videoWatchText,
                 _nameItemText, _itemIcon, _rareView, _animator, _parameterViews)
    void Listen(engine::Callback<items::ArtefactCostOptions> onPay, engine::Callback<> onSell,
                engine::Callback<> onClose);
    void Unlisten() override;
    void Set(const ArtefactPrice& price, const std::string& watched);
    void SetCell(const items::Cell& cell, const std::string& name);
    void SetArtefactParameters(const std::vector<items::WindowView>& rows,
                               bool isCompared);                                 // counts from the old values
    void SetFirstButtonSell(items::ArtefactCostOptions currency, int quantity);  // nothing shows it

private:
    engine::Ref<ui::UISimpleButton> _buyHardButton, _buySoftButton, _buyFerriteButton, _buyVideoButton, _takeButton,
        _closeButton;
    engine::Ref<UIButtonDifferentCurrency> _sellButton;
    engine::Ref<engine::Text> _costText, _costSoftText, _costFerriteText, _videoWatchText, _nameItemText;
    engine::Ref<engine::Image> _itemIcon;
    engine::Ref<items::RareView> _rareView;
    engine::Ref<engine::Animator> _animator;
    std::vector<engine::Ref<items::ParameterInfoViewForReroll>> _parameterViews;
    engine::Handle _buttons;
};

struct ArtefactsRerollWindowManagerNeeds {
    using FromContainer = void;
    items::ArtefactCostsDataService& _costs;
    ArtefactPayment& _payment;
    items::IArtefactsContainer& _artefacts;
    items::IArtefactShower& _artefactShower;
    framework::LocalizationManager& _localization;
    framework::IDataService& _dataService;
    app::AddItemGroup& _addItemGroup;
};

// Shows what a find has turned out to be, and offers another roll.
class ArtefactsRerollWindowManager final
    : public engine::Extends<ui::WindowManager<ArtefactsRerollWindowView>, ui::IOpen<RerollWindowValue>, ui::IPopUp>,
      ArtefactsRerollWindowManagerNeeds {
public:
    ArtefactsRerollWindowManager(ArtefactsRerollWindowView* view, ArtefactsRerollWindowManagerNeeds needs)
        : Extends(view), ArtefactsRerollWindowManagerNeeds(needs) {}
    void Open(RerollWindowValue value) override;
    void Show() override;  // once: a popup that closes above it changes nothing
    void Listen() override;
    void OnSell();

private:
    void SetView();
    void OnPay(items::ArtefactCostOptions by);
    const items::ArtefactCost* GetSellPrice(items::ArtefactCostsDataService::Costs& costs) const;
    RerollWindowValue _value;
    ArtefactOffer _offer;
};

}  // namespace npc
