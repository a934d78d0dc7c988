#pragma once
// Older popups around a purchase. Each is told what it shows when it opens, closes itself first, and then does what was
// asked for.

#include "game/shop/market/Goods.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class UIDragContainerDisplay;
struct IStorage;
}  // namespace items
namespace ui {
class UISimpleButton;
}

namespace shop {

class BankDoor;

// Base of their views: a way out, and one or two buttons.
class PurchasePopupView : public ui::SlidingWindowPrefab {
public:
    FIELDS_AFTER(ui::SlidingWindowPrefab, _closeButton, _yesButton, _noButton)
    void Listen(engine::Callback<> yes, engine::Callback<> no);
    void Unlisten() override;

private:
    engine::Ref<ui::UISimpleButton> _closeButton, _yesButton, _noButton;  // the last may be missing
};

// --- Something has been bought ---

struct PurchasePopupValue {
    bool IsMoney = false, IsBigIcon = false;
    std::string Icon;
    bool IsSuperBox = false;
    int Quantity = 0;
    engine::Callback<> OnCloseWindow;
};
class UIPurchasePopup final : public PurchasePopupView {
public:
    FIELDS_AFTER(PurchasePopupView, _bigIcon, _smallIcon, _quantity, _superBoxText, _moneyText, _itemsText)
    void Set(const PurchasePopupValue& value);

private:
    engine::Ref<engine::Image> _bigIcon, _smallIcon;
    engine::Ref<engine::Text> _quantity;
    engine::Ref<engine::SceneObject> _superBoxText, _moneyText, _itemsText;
};
class PurchasePopupManager final
    : public engine::Extends<ui::WindowManager<UIPurchasePopup>, ui::IPopUp, ui::IOpen<PurchasePopupValue>> {
public:
    explicit PurchasePopupManager(UIPurchasePopup* view) : Extends(view) {}
    void Open(PurchasePopupValue value) override;
    void Listen() override;

private:
    PurchasePopupValue _value;
};

class PurchaseDonePopup final : public PurchasePopupView {
public:
    FIELDS_AFTER(PurchasePopupView, _icon, _name, _amount)
    void Set(const std::string& icon, const std::string& name, int amount);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name, _amount;
};
class PurchaseDonePopupManager final
    : public engine::Extends<ui::WindowManager<PurchaseDonePopup>, ui::IPopUp, ui::IOpen<Goods>> {
public:
    PurchaseDonePopupManager(PurchaseDonePopup* view, IAPsDataBase& products, items::Items& items,
                             framework::LocalizationManager& localization)
        : Extends(view), _products(products), _items(items), _localization(localization) {}
    void Open(Goods goods) override;
    void Listen() override;

private:
    IAPsDataBase& _products;
    items::Items& _items;
    framework::LocalizationManager& _localization;
};

// --- Something has a price ---

struct ItemsPurchasePopupManagerData {
    engine::Callback<> OnYes;
    int Value = 0;  // dublons
};
class UIItemsPurchasePopup final : public PurchasePopupView {
public:
    FIELDS_AFTER(PurchasePopupView, _cost)
    void Set(int cost);

private:
    engine::Ref<engine::Text> _cost;
};
class ItemsPurchasePopupManager : public engine::Extends<ui::WindowManager<UIItemsPurchasePopup>, ui::IPopUp,
                                                         ui::IOpen<ItemsPurchasePopupManagerData>> {
public:
    using Data = ItemsPurchasePopupManagerData;
    explicit ItemsPurchasePopupManager(UIItemsPurchasePopup* view) : Extends(view) {}
    void Open(Data data) override;
    void Listen() override;

private:
    Data _data;
};
// The same for a video, with texts of its own.
class VideoForDublonsManager final : public ItemsPurchasePopupManager {
public:
    using ItemsPurchasePopupManager::ItemsPurchasePopupManager;
};

struct VideoOrDublonsPopupManagerData {
    engine::Callback<> OnVideo, OnDublons;
    int DublonsCost = 0;
    std::string Uid;  // names its texts
};
class VideoOrDublonsPopup final : public PurchasePopupView {
public:
    FIELDS_AFTER(PurchasePopupView, _header, _description, _dublonsButton, _free, _cost)
    void ListenDublons(engine::Callback<> dublons);
    void Unlisten() override;
    void Set(const std::string& header, const std::string& description, int cost);

private:
    engine::Ref<engine::Text> _header, _description, _cost;
    engine::Ref<ui::UISimpleButton> _dublonsButton;
    engine::Ref<engine::SceneObject> _free;
};
// After the video the window stays open until he closes it.
class VideoOrDublonsPopupManager final : public engine::Extends<ui::WindowManager<VideoOrDublonsPopup>, ui::IPopUp,
                                                                ui::IOpen<VideoOrDublonsPopupManagerData>> {
public:
    using Data = VideoOrDublonsPopupManagerData;
    VideoOrDublonsPopupManager(VideoOrDublonsPopup* view, framework::LocalizationManager& localization)
        : Extends(view), _localization(localization) {}
    void Open(Data data) override;
    void Listen() override;

private:
    framework::LocalizationManager& _localization;
    Data _data;
};

// No advert came: the shop has a way without them.
class UIInfoWindowNoAdv final : public PurchasePopupView {
public:
    FIELDS_AFTER(PurchasePopupView)
};
class NoAdvManager final : public engine::Extends<ui::WindowManager<UIInfoWindowNoAdv>, ui::IPopUp> {
public:
    NoAdvManager(UIInfoWindowNoAdv* view, BankDoor& bank) : Extends(view), _bank(bank) {}
    void Listen() override;

private:
    BankDoor& _bank;
};

// --- What was won, twice for a video ---

class UIDoubleRewardView final : public engine::Component {
public:
    FIELDS(_cells, _videoButton, _closeButtons)
    void Set(items::IStorage& storage);
    void Clear();
    void Refresh();  // each cell tells what lies in it
    void ShowVideo(bool on);
    void Listen(engine::Callback<> video, const engine::Callback<>& close);
    void Unlisten();

private:
    engine::Ref<items::UIDragContainerDisplay> _cells;
    engine::Ref<ui::UISimpleButton> _videoButton;
    std::vector<engine::Ref<ui::UISimpleButton>> _closeButtons;
};

}  // namespace shop
