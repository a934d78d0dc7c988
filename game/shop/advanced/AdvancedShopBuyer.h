#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/CellsToMail.h"

namespace app {
struct AddItemGroup;
}
namespace items {
struct ItemsForAdd;
}
namespace offers {
struct CoinsAdd;
}

namespace shop {

// Hands over what was bought or won: currencies at once, all else through the mail.
class AdvancedShopBuyer final : public engine::Implements<> {
public:
    AdvancedShopBuyer(app::AddItemGroup& addItemGroup, offers::CoinsAdd& coinsAdd, items::CellsToMail mail)
        : _addItemGroup(addItemGroup), _coinsAdd(coinsAdd), _mail(mail) {}
    void GiveReward(const items::ItemsForAdd& items, const std::string& placement);

private:
    app::AddItemGroup& _addItemGroup;
    offers::CoinsAdd& _coinsAdd;
    const items::CellsToMail _mail;
};

}  // namespace shop
