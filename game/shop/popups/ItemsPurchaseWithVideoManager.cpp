#include "game/shop/popups/ItemsPurchaseWithVideoManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/items/table/Items.h"
#include "game/shop/bank/BankManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {

void UIItemPurchseWithVideoPopup::Set(const std::vector<items::Ingredient>& things, const items::Items& items,
                                      const std::string& price) {
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->SetActive(i < things.size());
        if (i >= things.size()) continue;
        ui::UISupport::SetSprite(_cells[i]->Child("Icon")->Get<engine::Image>(), items.Get(things[i].Thing.Uid)->Icon);
        _cells[i]->Child("Text")->Get<engine::Text>()->SetText(engine::ToText(things[i].Amount));
    }
    _videoButton->Object().SetActive(price == "Video");
    _shopButton->Object().SetActive(price.empty());
    _buyButton->Object().SetActive(!price.empty() && price != "Video");
    _price->SetText(price);
}
void UIItemPurchseWithVideoPopup::Listen(engine::Callback<> video, engine::Callback<> buy, engine::Callback<> shop,
                                         engine::Callback<> close) {
    _videoButton->Listen(std::move(video));
    _buyButton->Listen(std::move(buy));
    _shopButton->Listen(std::move(shop));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void UIItemPurchseWithVideoPopup::Unlisten() {
    for (auto* button : {&_videoButton, &_buyButton, &_shopButton, &_closeButton}) (*button)->Unlisten();
}

ItemsPurchaseWithVideoManagerTransitions::ItemsPurchaseWithVideoManagerTransitions(ui::WindowsController& windows)
    : Shop(windows.Window<BankManager, std::string>()) {}

void ItemsPurchaseWithVideoManager::Open(Data data) {
    _data = std::move(data);
    _view->Set(_data.Items, _items, _data.Price);
}
void ItemsPurchaseWithVideoManager::Listen() {
    const engine::Callback<> shop(this, [this] { _transitions.Shop.Fire("Resources"); });
    _view->Listen(Closing(_data.OnVideo), Closing(_data.OnBuy), Closing(shop), Closing({}));
}
engine::Callback<> ItemsPurchaseWithVideoManager::Closing(engine::Callback<> then) {
    return {this, [this, then = std::move(then)] {
                _windows.Close<ItemsPurchaseWithVideoManager>();
                then();
            }};
}

}  // namespace shop

COMPONENT(shop::UIItemPurchseWithVideoPopup)
SERVICE(shop::ItemsPurchaseWithVideoManager)
SERVICE(shop::ItemsPurchaseWithVideoManagerTransitions)
