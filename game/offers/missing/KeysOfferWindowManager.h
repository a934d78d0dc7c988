#pragma once
#include "game/items/consuming/TryRemoveItems.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
class PlayerBackpacksManager;
}  // namespace items
namespace money {
struct CoinsSub;
}
namespace shop {
class AdvancedShopHelper;
class IAPsDataBase;
struct IAPItem;
}  // namespace shop
namespace ui {
class WindowsController;
}

namespace offers {

class OfferSales;

// A button that sells a pack of keys, or takes coins in place of the missing ones.
class KeysOfferWindowBlock final : public ui::UISimpleButton {
public:
    FIELDS_AFTER(ui::UISimpleButton, _quantity, _word, _bonus, _price, _icon)
    void Set(int quantity, const std::string& word, const std::string& bonus, const std::string& icon);
    void SetPrice(const std::string& price);

private:
    engine::Ref<engine::Text> _quantity, _word, _bonus, _price;
    engine::Ref<engine::Image> _icon;
};

class KeysOfferWindow final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _blocks, _specialBlock)
    KeysOfferWindowBlock* Block(std::size_t index) {  // none where the template has no more
        return index < _blocks.size() ? &*_blocks[index] : nullptr;
    }
    void ShowBlocks(std::size_t count);
    void SetSpecialBlock(int coins, engine::Callback<> pay);  // 0 hides it
    void Unlisten() override;

private:
    std::vector<engine::Ref<KeysOfferWindowBlock>> _blocks;
    engine::Ref<KeysOfferWindowBlock> _specialBlock;
};

struct KeysOfferWindowManagerNeeds {
    using FromContainer = void;
    OfferSales& _sales;
    money::CoinsSub& _coinsSub;
    items::Items& _items;
    items::PlayerBackpacksManager& _backpacks;
    shop::IAPsDataBase& _products;
    shop::AdvancedShopHelper& _productHelper;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
};

// Opens when the player stands before a lock without a key: he can buy some, or pay for this lock with coins.
class KeysOfferWindowManager final
    : public engine::Extends<ui::WindowManager<KeysOfferWindow>, ui::IPopUp, ui::IOpen<items::IngredientData>>,
      KeysOfferWindowManagerNeeds {
public:
    KeysOfferWindowManager(KeysOfferWindow* view, KeysOfferWindowManagerNeeds needs)
        : Extends(view), KeysOfferWindowManagerNeeds(needs) {}
    void Open(items::IngredientData asked) override;
    void Show() override;
    void Listen() override;
    static std::string FindRightKeyName(int quantity);  // "Keys.Txt1" for 1, 21, and 11

private:
    void ShowPack(KeysOfferWindowBlock& block, const shop::IAPItem& pack);
    int CostInCoins() const;  // of all keys that he lacks; 0 where they can't be paid so
    engine::Callback<> OnPaid();
    items::IngredientData _asked;
};

}  // namespace offers
