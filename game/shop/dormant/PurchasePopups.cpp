#include "game/shop/dormant/PurchasePopups.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/framework/localization/Localization.h"
#include "game/items/bubbles/ItemObjectFindDescription.h"
#include "game/items/cells/UIDragContainerDisplay.h"
#include "game/items/table/Items.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void PurchasePopupView::Listen(engine::Callback<> yes, engine::Callback<> no) {
    _yesButton->Listen(std::move(yes));
    if (_noButton) _noButton->Listen(no);
    _closeButton->Listen(no);
    ListenClose(std::move(no));
}
void PurchasePopupView::Unlisten() {
    for (const auto& button : {_yesButton, _noButton, _closeButton})
        if (button) button->Unlisten();
}

// --- Something has been bought ---

void UIPurchasePopup::Set(const PurchasePopupValue& value) {
    _bigIcon->Object().SetActive(value.IsBigIcon), _smallIcon->Object().SetActive(!value.IsBigIcon);
    ui::UISupport::SetSprite((value.IsBigIcon ? _bigIcon : _smallIcon).Get(), value.Icon);
    _quantity->SetText(value.Quantity ? engine::ToText(value.Quantity) : "");
    _superBoxText->SetActive(value.IsSuperBox);
    _moneyText->SetActive(!value.IsSuperBox && value.IsMoney);
    _itemsText->SetActive(!value.IsSuperBox && !value.IsMoney);
}
void PurchasePopupManager::Open(PurchasePopupValue value) {
    _value = std::move(value);
    _view->Set(_value);
}
void PurchasePopupManager::Listen() {
    const engine::Callback<> close(this, [this] { CloseSelf(), _value.OnCloseWindow(); });
    _view->Listen(close, close);
}

void PurchaseDonePopup::Set(const std::string& icon, const std::string& name, int amount) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _name->SetText(name);
    _amount->SetText(engine::ToText(amount));
}
void PurchaseDonePopupManager::Open(Goods goods) {
    if (goods.Reward.empty()) return;
    const Valuable& first = goods.Reward.front();
    if (first.Product == "Dublon") return _view->Set(_products.Get(goods.Uid).Icon, "", first.Amount);
    _view->Set(_items.Get(first.Product)->Icon, _localization.Get(first.Product, "Name"), first.Amount);
}
void PurchaseDonePopupManager::Listen() {
    const engine::Callback<> close(this, [this] { CloseSelf(); });
    _view->Listen(close, close);
}

// --- Something has a price ---

void UIItemsPurchasePopup::Set(int cost) {
    _cost->SetText(engine::ToText(cost));
    GetTransform().SetLastSibling();
}
void ItemsPurchasePopupManager::Open(Data data) {
    _data = std::move(data);
    _view->Set(_data.Value);
}
void ItemsPurchasePopupManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(), _data.OnYes(); }}, {this, [this] { CloseSelf(); }});
}

void VideoOrDublonsPopup::ListenDublons(engine::Callback<> dublons) { _dublonsButton->Listen(std::move(dublons)); }
void VideoOrDublonsPopup::Unlisten() {
    _dublonsButton->Unlisten();
    PurchasePopupView::Unlisten();
}
void VideoOrDublonsPopup::Set(const std::string& header, const std::string& description, int cost) {
    _header->SetText(engine::Upper(header));
    _description->SetText(description);
    _free->SetActive(cost == 0);
    _cost->Object().SetActive(cost != 0);
    _cost->SetText(engine::ToText(cost));
}
void VideoOrDublonsPopupManager::Open(Data data) {
    _data = std::move(data);
    const auto text = [&](const std::string& key, const char* otherwise) {
        const std::string found = _localization.Get("Popups." + _data.Uid + "." + key);
        return found == framework::LocalizationManager::EXEPTION ? _localization.Get(otherwise) : found;
    };
    _view->Set(text("Header", "Popups.Alert.Attention"), text("Description", "Popups.VideoOrDublons.Description"),
               _data.DublonsCost);
}
void VideoOrDublonsPopupManager::Listen() {
    _view->Listen(_data.OnVideo, {this, [this] { CloseSelf(); }});
    _view->ListenDublons(_data.OnDublons);
}

void NoAdvManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(), _bank.Open("Best"); }}, {this, [this] { CloseSelf(); }});
}

// --- What was won, twice for a video ---

void UIDoubleRewardView::Set(items::IStorage& storage) {
    _cells->Initialize(storage);
    Refresh();
}
void UIDoubleRewardView::Clear() { _cells->Clear(); }
void UIDoubleRewardView::Refresh() {
    _cells->Refresh();
    for (const auto& cell : _cells->Cells())
        cell->Object().GetOrAdd<items::ItemObjectFindDescription>().SetItem(cell->Item());
}
void UIDoubleRewardView::ShowVideo(bool on) { _videoButton->Object().SetActive(on); }
void UIDoubleRewardView::Listen(engine::Callback<> video, const engine::Callback<>& close) {
    _videoButton->Listen(std::move(video));
    for (const auto& button : _closeButtons) button->Listen(close);
}
void UIDoubleRewardView::Unlisten() {
    _videoButton->Unlisten();
    for (const auto& button : _closeButtons) button->Unlisten();
}

}  // namespace shop

COMPONENT(shop::UIPurchasePopup)
COMPONENT(shop::PurchaseDonePopup)
COMPONENT(shop::UIItemsPurchasePopup)
COMPONENT(shop::VideoOrDublonsPopup)
COMPONENT(shop::UIInfoWindowNoAdv)
COMPONENT(shop::UIDoubleRewardView)
SERVICE(shop::PurchasePopupManager)
SERVICE(shop::PurchaseDonePopupManager)
SERVICE(shop::ItemsPurchasePopupManager)
SERVICE(shop::VideoForDublonsManager)
SERVICE(shop::VideoOrDublonsPopupManager)
SERVICE(shop::NoAdvManager)
