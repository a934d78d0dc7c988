/*
 * Splits the watch shop into a button for one offer, a window that holds the buttons, and a
 * manager that decides what they show. Data goes down as plain texts and numbers, and clicks come
 * back up as an index, so the views know nothing of shop items. The manager has to fill the
 * buttons in Show before an index can mean anything.
 */
#pragma once
// The shop for watches, over the window that asks for one.

#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AdvertiseShow;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace shop {
class IAPsDataBase;
class MarketProxy;
struct IAPItem;
}  // namespace shop
namespace ui {
class UISimpleButton;
class WindowsController;
}  // namespace ui

namespace player {

class WatchBuyForVideoSaver;
class WatchManager;

// One offer: for money or for a video.
class WatchBuyButton final : public engine::Component {
public:
    FIELDS(_amount, _cost, _buttonBuy, _buttonVideo, _icon)
    void Set(const std::string& amount, const std::string& cost, const std::string& icon);  // without a cost: a video
    // The index is handed back unchanged with each click, so it must be the button's place in the
    // window.
    void Listen(const engine::Callback<int>& click, int index);
    void Unlisten();

private:
    engine::Ref<engine::Text> _amount, _cost;
    engine::Ref<ui::UISimpleButton> _buttonBuy, _buttonVideo;
    engine::Ref<engine::Image> _icon;
};

// Has a fixed set of buttons and creates none, so there can be no more offers than entries in
// _buttons.
class WatchBuyWindow final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _closeButton, _buttons)
    void Listen(const engine::Callback<int>& buy, const engine::Callback<>& close);
    void Unlisten() override;
    void DisableAllButtons();
    // Also makes the button visible; call DisableAllButtons before the first one of a new list.
    void SetButton(int amount, const std::string& cost, std::size_t index);

private:
    engine::Ref<ui::UISimpleButton> _closeButton;
    std::vector<engine::Ref<WatchBuyButton>> _buttons;
};

// Gathers the manager's services, so that its constructor takes one argument for them beside the
// view.
struct WatchBuyManagerNeeds {
    using FromContainer = void;
    shop::IAPsDataBase& _iaPsData;
    shop::MarketProxy& _marketProxy;
    WatchManager& _watchManager;
    WatchBuyForVideoSaver& _watchBuyForVideoSaver;
    ads::AdvertiseShow& _advertiseShow;
    ui::WindowsController& _windows;
};

class WatchBuyManager final : public engine::Extends<ui::WindowManager<WatchBuyWindow>, ui::IPopUp>,
                              WatchBuyManagerNeeds {
public:
    WatchBuyManager(WatchBuyWindow* view, WatchBuyManagerNeeds needs) : Extends(view), WatchBuyManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;

private:
    void OnBuy(int index);
    void Give(const shop::IAPItem& offer, const std::string& source);
    // Not owned: the items belong to the shop's database, and a button's index is the index here.
    std::vector<const shop::IAPItem*> _myItems;  // as the buttons show them
};

}  // namespace player
