#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace shop {

ENUM(IAPsType, Purchase, Video, DublonsFree, Appwall, ResourcesFree, SuperBox, Subscription, LootBox, FundedBox,
     Lockpicks, ResourceCategory, ExpBuy, DefinedResFree, Idol)

// How much of an item a product gives, or costs.
struct Valuable {
    std::string Product;  // an item
    int Amount = 0;
    int AmountFree = 0;  // so much of it comes on top of what is paid for
    int Rare = 0, Stars = 0;
    FIELDS(Product, Amount, AmountFree, Rare, Stars)
};

struct IAPItem {
    std::string Uid, Icon;
    std::string Header, Description;  // ids of texts
    IAPsType Type = IAPsType::Purchase;
    float Cost = 0, OldCost = 0;  // in dollars, until the store tells its own price
    bool IsConsumable = true;     // else it is bought once, and owned
    std::vector<Valuable> Rewards;
    FIELDS(Uid, Icon, Header, Description, Type, Cost, OldCost, IsConsumable, Rewards)
};

// What shops and offers sell for money, for videos, or give.
class IAPsDataBase final : public engine::Trackable {
public:
    FIELDS(_iaps)
    const std::vector<IAPItem>& GetAll() const { return _iaps; }
    const IAPItem& Get(const std::string& uid) const;  // the first row for an unknown one, and a line in the log
    bool CheckUid(const std::string& uid) const;
    // The packs of one kind of box, by the uid of any of them or of the kind: "Tin.1", "Tin.5".
    std::vector<const IAPItem*> GetLootBoxes(const std::string& uid) const;

private:
    std::vector<IAPItem> _iaps;
};

}  // namespace shop
