#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace app {
struct AddItemGroup;
}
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

class AdvancedShopLootBoxesBuyer;
class MailManager;
struct MailMessage;

struct MailTakerNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    framework::LocalizationManager& _localization;
    items::Items& _items;
    ui::WindowsController& _windows;
    AdvancedShopLootBoxesBuyer& _lootBoxesBuyer;
    app::AddItemGroup& _addItemGroup;
};

// Hands over what waits in the mail.
class MailTaker final : public engine::Implements<>, MailTakerNeeds {
public:
    explicit MailTaker(MailTakerNeeds needs) : MailTakerNeeds(needs) {}
    std::vector<MailMessage>& Messages();  // with their names; the newest first, unopened boxes last
    bool Take(int index);                  // as much as there is room for; a box opens. False: some of it is left

private:
    bool TakeOrdinaryItem(int index);
};

}  // namespace shop
