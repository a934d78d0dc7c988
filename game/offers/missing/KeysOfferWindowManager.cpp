#include "game/offers/missing/KeysOfferWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsValue.h"
#include "game/offers/missing/OfferSales.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace offers {

namespace {

constexpr const char *Key = "Key", *Placement = "key_offer";

int Missing(const items::IngredientData& asked, const items::PlayerBackpacksManager& backpacks) {
    int missing = -backpacks.GetInventoryWithBags().Count(std::string(Key));
    for (const items::Ingredient& each : asked.Ingredients)
        if (each.Thing.Uid == Key) missing += each.Amount;
    return std::max(missing, 1);
}

}  // namespace

void KeysOfferWindowBlock::Set(int quantity, const std::string& word, const std::string& bonus,
                               const std::string& icon) {
    _quantity->SetText(engine::ToText(quantity));
    _word->SetText(word);
    _bonus->SetText(bonus);
    ui::UISupport::SetSprite(_icon.Get(), icon);
}
void KeysOfferWindowBlock::SetPrice(const std::string& price) { _price->SetText(price); }

void KeysOfferWindow::ShowBlocks(std::size_t count) {
    for (std::size_t i = 0; i < _blocks.size(); ++i) _blocks[i]->Object().SetActive(i < count);
}
void KeysOfferWindow::SetSpecialBlock(int coins, engine::Callback<> pay) {
    _specialBlock->Object().SetActive(coins > 0);
    _specialBlock->SetPrice(engine::ToText(coins));
    _specialBlock->Listen(std::move(pay));
}
void KeysOfferWindow::Unlisten() {
    for (const auto& block : _blocks) block->Unlisten();
    _specialBlock->Unlisten();
    OfferWindow::Unlisten();
}

// However the window goes, who asked hears: that it was paid, or that it wasn't.
void KeysOfferWindowManager::Open(items::IngredientData asked) {
    _asked = std::move(asked);
    _windows.WhenGone<KeysOfferWindowManager>({this, [this] { std::exchange(_asked, {}).OnNotEnough(); }});
}
engine::Callback<> KeysOfferWindowManager::OnPaid() {
    return {this, [this, onEnough = _asked.OnEnough] {
                _asked = {};
                CloseSelf();
                onEnough();
            }};
}

void KeysOfferWindowManager::Show() {
    AbstractWindowManager::Show();
    _analytics.OfferShowed(Placement);
}

void KeysOfferWindowManager::Listen() {
    _view->ListenNo({this, [this] { CloseSelf(); }});
    std::size_t packs = 0;
    for (const shop::IAPItem& pack : _products.GetAll()) {
        KeysOfferWindowBlock* block = _view->Block(packs);
        if (!block || pack.Rewards.empty() || pack.Rewards.front().Product != Key) continue;
        ShowPack(*block, pack);
        ++packs;
    }
    _view->ShowBlocks(packs);
    const int coins = CostInCoins();
    _view->SetSpecialBlock(coins, {this, [this, coins] {
                                       _coinsSub.Fire({.Type = money::CoinsType::Soft,
                                                       .Quantity = coins,
                                                       .Placement = "keys_offer",
                                                       .OnSuccessful = OnPaid()});
                                   }});
}
void KeysOfferWindowManager::ShowPack(KeysOfferWindowBlock& block, const shop::IAPItem& pack) {
    const auto& [product, amount, free, rare, stars] = pack.Rewards.front();
    const std::string bonus =
        free ? engine::Upper(engine::Format("+{0} {1}", free, _localization.Get("Shop.ForFree"))) : "";
    block.Set(amount, _localization.Get(FindRightKeyName(amount)), bonus, pack.Icon);
    block.SetPrice(_productHelper.GetPrice(pack.Uid));
    block.Listen(engine::Callback<>(this, [this, uid = pack.Uid] { _sales.Buy(uid, Placement, OnPaid()); }));
}

int KeysOfferWindowManager::CostInCoins() const {
    const items::Recipe* recipe = _items.GetRecipe(Key);
    if (!recipe || recipe->GetIngredients(0).empty()) return 0;
    const items::Ingredient& price = recipe->GetIngredients(0).front();
    if (price.Thing.Uid != "SoftCoin") return 0;
    return Missing(_asked, _backpacks) * price.Amount;
}

std::string KeysOfferWindowManager::FindRightKeyName(int quantity) {
    const int last = quantity % 10;
    if (last == 1) return "Keys.Txt1";
    return last >= 2 && last <= 4 ? "Keys.Txt2" : "Keys.Txt3";
}

// Opens the window for whoever needs a key. Those that he has bought open the lock from his mail.
class KeyOfferListener final : public engine::Implements<> {
public:
    KeyOfferListener(items::KeyOfferNeed& need, items::PlayerBackpacksManager& backpacks, shop::MailManager& mail,
                     ui::WindowsController& windows) {
        need.Listen(this, [&, open = windows.Window<KeysOfferWindowManager, items::IngredientData>()](
                              const items::IngredientData& asked) {
            const int missing = Missing(asked, backpacks);
            if (mail.Count(Key) < missing) return open.Fire(asked);
            mail.Take(Key, missing);
            asked.OnEnough();
        });
    }
};

}  // namespace offers

COMPONENT(offers::KeysOfferWindowBlock)
COMPONENT(offers::KeysOfferWindow)
SERVICE(offers::KeysOfferWindowManager)
SERVICE(offers::KeyOfferListener)
