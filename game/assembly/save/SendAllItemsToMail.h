#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"

#include <vector>

namespace app {
class PlayerManager;
}
namespace items {
class ContainersFactory;
class ExtendableBackpackSettings;
class Items;
struct IStorage;
}  // namespace items
namespace shop {
class MailManager;
}

namespace assembly {

// Before storages are rebuilt, what they hold goes into the mail, from where the player takes it back.
class SendAllItemsToMail final : public engine::Implements<> {
public:
    static constexpr const char* PLACEMENT = "after_update";

    SendAllItemsToMail(items::ContainersFactory& containersFactory, shop::MailManager& mailManager,
                       items::ExtendableBackpackSettings& backpackSettings, items::Items& items,
                       app::PlayerManager& playerManager);

    void SaveAllItems();  // collects anew
    void SaveAllBackpacks();
    void SaveAllStations();
    void SaveAllBags();
    void SaveAllCurrency();
    void SendToMail();
    void ChangeAllItemsToArtefact();  // old weapons and clothes had no rarity

private:
    void Add(items::IStorage* storage);
    items::ContainersFactory& _containersFactory;
    shop::MailManager& _mailManager;
    items::ExtendableBackpackSettings& _backpackSettings;
    items::Items& _itemsDb;
    app::PlayerManager& _playerManager;
    std::vector<items::ItemForAdd> _items;
};

}  // namespace assembly
