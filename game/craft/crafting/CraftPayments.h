#pragma once
// The three ways to pay for a craft. What is asked for is fixed before anything is delivered: a placed piece makes the
// next one dearer, and what the story gave may end with it.

#include "engine/container/Container.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct ItemsRefresh;
}
namespace framework {
struct IDataService;
}
namespace items {
class PlayerBackpacksManager;
struct Recipe;
struct TryRemoveItems;
}  // namespace items
namespace money {
struct CoinsSub;
struct ICoins;
}  // namespace money
namespace offers {
class ThingsInDublons;
}

namespace craft {

struct CraftPrice {
    explicit CraftPrice(const items::Recipe& recipe);  // the price of the next such thing
    const items::Recipe* Recipe;
    std::vector<items::Ingredient> Ingredients;  // empty if it costs nothing
};

struct ICraftResourceSpendService {
    virtual ~ICraftResourceSpendService() = default;
    virtual bool IsForHardCurrency() const = 0;  // dublons or a video stand for what is missing
    virtual bool SendsRestToMail() const { return false; }
    virtual bool CanPay(const CraftPrice& price) const = 0;
    // Looks whether it can be paid, or offers what is missing; takes nothing.
    virtual void TryRemoveResources(const CraftPrice& price, engine::Callback<> onEnough) = 0;
    // Takes what the player has of the price, and tells the payment's name. If he lacks dublons he may buy some: then
    // onBought runs.
    virtual void Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid,
                       engine::Callback<> onBought) = 0;
};

struct CraftPaymentNeeds {
    using FromContainer = void;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    offers::ThingsInDublons& _thingsInDublons;
    items::TryRemoveItems& _tryRemoveItems;
    money::CoinsSub& _coinsSub;
    money::ICoins& _coins;
    app::ItemsRefresh& _itemsRefresh;
    framework::IDataService& _dataService;
    ads::AnalyticsRaft& _analyticsRaft;
};

class ACraftPayment : public engine::Implements<ICraftResourceSpendService>, protected CraftPaymentNeeds {
protected:
    explicit ACraftPayment(CraftPaymentNeeds needs) : CraftPaymentNeeds(needs) {}
    void TakeHeld(const CraftPrice& price, const std::string& placement);
};

class CraftIngredientsSpendService final : public ACraftPayment {
public:
    explicit CraftIngredientsSpendService(CraftPaymentNeeds needs) : ACraftPayment(needs) {}
    bool IsForHardCurrency() const override { return false; }
    bool CanPay(const CraftPrice& price) const override;
    void TryRemoveResources(const CraftPrice& price, engine::Callback<> onEnough) override;
    void Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid, engine::Callback<>) override;
};
class CraftHardCurrencySpendService final : public ACraftPayment {
public:
    explicit CraftHardCurrencySpendService(CraftPaymentNeeds needs) : ACraftPayment(needs) {}
    bool IsForHardCurrency() const override { return true; }
    bool SendsRestToMail() const override { return true; }
    bool CanPay(const CraftPrice& price) const override;
    void TryRemoveResources(const CraftPrice& price, engine::Callback<> onEnough) override;
    void Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid,
               engine::Callback<> onBought) override;
};
class VideoSpendService final : public ACraftPayment {  // used once he has seen the video
public:
    explicit VideoSpendService(CraftPaymentNeeds needs) : ACraftPayment(needs) {}
    bool IsForHardCurrency() const override { return true; }
    bool CanPay(const CraftPrice&) const override { return true; }
    void TryRemoveResources(const CraftPrice&, engine::Callback<> onEnough) override { onEnough(); }
    void Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid, engine::Callback<>) override;
};

}  // namespace craft
