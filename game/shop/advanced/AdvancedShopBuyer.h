#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"
#include "game/shop/market/Goods.h"

namespace app {
struct AddItemGroup;
}
namespace items {
struct ItemsForAdd;
}
namespace money {
struct CoinsAdd;
}

namespace shop {

class MarketProxy;

struct AdvancedShopBuyerNeeds {
    using FromContainer = void;
    MarketProxy& _marketProxy;
    app::AddItemGroup& _addItemGroup;
    money::CoinsAdd& _coinsAdd;
    const items::CellsToMail _mail;
};

// Hands over what was bought or won: currencies at once, all else through the mail.
class AdvancedShopBuyer final : public engine::Implements<>, AdvancedShopBuyerNeeds {
public:
    explicit AdvancedShopBuyer(AdvancedShopBuyerNeeds needs) : AdvancedShopBuyerNeeds(needs) {}

    // With money. What is paid for is given before the answer comes.
    void Buy(const std::string& uid, engine::Callback<Response> onResult, const std::string& placement);
    void GiveReward(const items::ItemsForAdd& items, const std::string& placement);
    void GiveReward(const std::vector<Valuable>& rewards, const std::string& placement);
};

}  // namespace shop
