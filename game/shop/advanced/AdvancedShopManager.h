#pragma once
// Sells a product for money, for a video or for nothing, gives what it holds, and says so:
//
//     _shop.Buy("Dublons50");
//     _shop.BuyForVideo("VideoFood", {this, &Panel::Refresh}, "shop");
//     _shop.GiveReward({"Rope", 3}, "Daily_rewards.2");

#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/market/Goods.h"

#include <optional>
#include <string>

namespace ads {
class AdvertiseShow;
}
namespace app {
class SceneManagerProxy;
}
namespace engine {
class Random;
class World;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopBuyer;
class AdvancedShopHelper;
struct AdvancedShopPurchasePopupValue;

struct AdvancedShopManagerNeeds {
    using FromContainer = void;
    AdvancedShopBuyer& _buyer;
    AdvancedShopHelper& _helper;
    ui::WindowsController& _windows;
    framework::LocalizationManager& _localization;
    ads::AdvertiseShow& _advertiseShow;
    items::Items& _items;
    app::SceneManagerProxy& _scenes;
    engine::Random& _random;
    engine::World& _world;
};

class AdvancedShopManager final : public engine::Implements<>, AdvancedShopManagerNeeds {
public:
    explicit AdvancedShopManager(AdvancedShopManagerNeeds needs) : AdvancedShopManagerNeeds(needs) {}

    // `onEnd` is called before the player reads what he got. After a special purchase he reads the product's own name.
    void Buy(const std::string& uid, const std::string& place = "shop", engine::Callback<Response> onEnd = {},
             bool isSpecialPurchase = false);
    // Gives `prize`; without one, one of the product's rewards, or all dublons if it holds nothing else.
    void BuyForVideo(const std::string& uid, engine::Callback<> onSuccess, const std::string& place,
                     std::optional<items::ItemForAdd> prize = {});
    void BuyFree(const std::string& uid);
    void GiveReward(const items::ItemsForAdd& items, const std::string& placement);

    void ShowRewardPurchasePopup(const std::string& item, int quantity, bool needShowcase, engine::Callback<> onClose);
    void ShowSimpleRewardPurchasePopup(const std::string& text, const std::string& icon, const std::string& item,
                                       bool needShowcase, engine::Callback<> onClose);
    void ShowUnsuccessfulWindow(const std::string& textId);
    void ShowUnsuccessfulWindow(Response response);  // nothing if he has been told already

private:
    void ShowSuccessfulWindow(const std::string& uid, bool needShowcase, bool isSpecialPurchase);
    AdvancedShopPurchasePopupValue SuccessOf(const IAPItem& product);
    void OnVideo(const std::string& uid, const std::optional<items::ItemForAdd>& prize);
    void Show(AdvancedShopPurchasePopupValue value);
};

}  // namespace shop
