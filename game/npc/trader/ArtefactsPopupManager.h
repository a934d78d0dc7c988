#pragma once
#include "game/npc/trader/ArtefactPayment.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class ParameterInfoView;
class RareView;
class StarsView;
struct IArtefactShower;
struct WindowView;
}  // namespace items
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace npc {

ENUM(ArtefactsPopupTypeWindow, Identify, Fix)

struct ArtefactsPopupValue {
    ArtefactsPopupTypeWindow WindowType = ArtefactsPopupTypeWindow::Identify;
    items::Cell* Cell = nullptr;
    items::ArtefactOperationPlace InInventory = items::ArtefactOperationPlace::Inventory;  // whose prices hold
    engine::Callback<> OnBuy;                                                              // it is paid
};

// One of the popup's looks: the find, and a button for each way to pay.
class ArtefactsPopupBlock final : public engine::Component {
public:
    FIELDS(TypeWindow, _buyButton, _videoButton, _ferriteButton, _softButton, _freeButton, _closeButton, _costText,
           _videoWatchText, _costFerriteText, _costSoftText, _itemIcon, _rareView, _starsView, _parameters,
           _parameterViews)
    ArtefactsPopupTypeWindow TypeWindow = ArtefactsPopupTypeWindow::Identify;
    void Listen(engine::Callback<items::ArtefactCostOptions> onPay, engine::Callback<> onClose);
    void Unlisten();
    void SetCost(const ArtefactPrice& price, const std::string& watched);
    void SetCell(const items::Cell& cell, const std::vector<items::WindowView>& parameters);

private:
    engine::Ref<ui::UISimpleButton> _buyButton, _videoButton, _ferriteButton, _softButton, _freeButton, _closeButton;
    engine::Ref<engine::Text> _costText, _videoWatchText, _costFerriteText, _costSoftText;
    engine::Ref<engine::Image> _itemIcon;
    engine::Ref<items::RareView> _rareView;
    engine::Ref<items::StarsView> _starsView;
    engine::Ref<engine::SceneObject> _parameters;
    std::vector<engine::Ref<items::ParameterInfoView>> _parameterViews;
};

class ArtefactsPopupView final : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _blocks)
    ArtefactsPopupBlock* SetBlock(ArtefactsPopupTypeWindow type);  // none, and a log line, without one
    void Unlisten() override;

private:
    std::vector<engine::Ref<ArtefactsPopupBlock>> _blocks;
};

struct ArtefactsPopupManagerNeeds {
    using FromContainer = void;
    items::ArtefactCostsDataService& _costs;
    ArtefactPayment& _payment;
    items::IArtefactShower& _artefactShower;
    framework::LocalizationManager& _localization;
};

// Away from the trader, finds are identified and mended for dublons or videos.
class ArtefactsPopupManager final
    : public engine::Extends<ui::WindowManager<ArtefactsPopupView>, ui::IOpen<ArtefactsPopupValue>, ui::IPopUp>,
      ArtefactsPopupManagerNeeds {
public:
    ArtefactsPopupManager(ArtefactsPopupView* view, ArtefactsPopupManagerNeeds needs)
        : Extends(view), ArtefactsPopupManagerNeeds(needs) {}
    void Open(ArtefactsPopupValue value) override;
    void Listen() override;

private:
    void SetView();
    void OnPay(items::ArtefactCostOptions by);
    ArtefactsPopupValue _value;
    ArtefactOffer _offer;
    bool _hasPrice = false;
};

// "1 of 3", or "Video" where one is enough.
std::string WatchText(const framework::LocalizationManager& localization, int watched, int all);

}  // namespace npc
