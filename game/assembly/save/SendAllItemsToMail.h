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

// Sends all that the player owns to his mail when an update gives up his old storages. He takes it back from there.
class SendAllItemsToMail final : public engine::Implements<> {
public:
    static constexpr const char* PLACEMENT = "after_update";

    SendAllItemsToMail(items::ContainersFactory& containersFactory, shop::MailManager& mailManager,
                       items::ExtendableBackpackSettings& backpackSettings, items::Items& items,
                       app::PlayerManager& playerManager);

    void SaveAllItems();  // forgets what was collected before
    void SaveAllBackpacks();
    void SaveAllStations();
    void SaveAllBags();
    void SaveAllCurrency();
    void SendToMail();
    void ChangeAllItemsToArtefact();  // for weapons and clothes from before things had a rarity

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
