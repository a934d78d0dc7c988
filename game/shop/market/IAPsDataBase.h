#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace shop {

ENUM(IAPsType, Purchase, Video, DublonsFree, Appwall, ResourcesFree, SuperBox, Subscription, LootBox, FundedBox,
     Lockpicks, ResourceCategory, ExpBuy, DefinedResFree, Idol)

struct Valuable {
    std::string Product;  // an item
    int Amount = 0, AmountFree = 0, Rare = 0, Stars = 0;
    FIELDS(Product, Amount, AmountFree, Rare, Stars)
};
struct IAPItem {
    std::string Uid, Icon;
    IAPsType Type = IAPsType::Purchase;
    float Cost = 0;  // in dollars, until the store tells its own price
    std::vector<Valuable> Rewards;
    FIELDS(Uid, Icon, Type, Cost, Rewards)
};

// What is sold for real money.
class IAPsDataBase final : public engine::Trackable {
public:
    FIELDS(_iaps)
    const std::vector<IAPItem>& GetAll() const { return _iaps; }

private:
    std::vector<IAPItem> _iaps;
};

}  // namespace shop
