#include "game/assembly/save/SendAllItemsToMail.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/backpack/ExtendableBackpackSettings.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/shop/mail/MailManager.h"

#include <algorithm>
#include <array>
#include <limits>
#include <string_view>

namespace assembly {
namespace {

bool IsUnnecessary(const std::string& uid) {
    static constexpr std::array<std::string_view, 5> list{"Pot", "FullPot", "RedSteamHeart", "GreenSteamHeart",
                                                          "BlueSteamHeart"};
    return std::find(list.begin(), list.end(), uid) != list.end();
}

bool IsOldArtefact(const items::Item* item, int rare) {
    return item && rare < 1 && items::ArtefactsFromTables::IsArtefact(*item);
}

}  // namespace

SendAllItemsToMail::SendAllItemsToMail(items::ContainersFactory& containersFactory, shop::MailManager& mailManager,
                                       items::ExtendableBackpackSettings& backpackSettings, items::Items& items,
                                       app::PlayerManager& playerManager)
    : _containersFactory(containersFactory),
      _mailManager(mailManager),
      _backpackSettings(backpackSettings),
      _itemsDb(items),
      _playerManager(playerManager) {}

void SendAllItemsToMail::SaveAllItems() {
    _items.clear();
    SaveAllBackpacks();
    SaveAllStations();
    SaveAllBags();
}
void SendAllItemsToMail::SaveAllBackpacks() {
    for (const char* uid : {"Backpack", "Belt", "Equipment", "Extend"}) Add(_containersFactory.GetSavedContainer(uid));
    for (const items::BackpackVariants& variant : _backpackSettings.Variants())
        Add(_containersFactory.GetSavedContainer(variant.Uid));
}
void SendAllItemsToMail::SaveAllStations() {
    for (const char* part : {"Input", "Outputbase"})
        for (items::IStorage* storage : _containersFactory.GetSavedContainers(part)) Add(storage);
}
void SendAllItemsToMail::SaveAllBags() {
    for (items::IStorage* storage : _containersFactory.GetSavedContainers("Bag")) Add(storage);  // "FoodBag[2]"
}
void SendAllItemsToMail::Add(items::IStorage* storage) {
    if (!storage) return;
    for (const items::Cell& cell : storage->Cells()) {
        if (!cell.Thing || IsUnnecessary(cell.Thing->Uid.Uid)) continue;
        _items.push_back({.Uid = cell.Thing->Uid.Uid,
                          .Quantity = cell.Quantity,
                          .Durability = cell.Durability,
                          .Rare = cell.Rare,
                          .Stars = cell.Stars});
    }
}

void SendAllItemsToMail::SaveAllCurrency() {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return;
    for (auto [key, uid] : {std::pair("Soft", "SoftCoin"), std::pair("Ferrite", "Ferrite")}) {
        const auto coin =
            std::find_if(player->Coins.begin(), player->Coins.end(), [&, key = key](auto& c) { return c.Key == key; });
        if (coin == player->Coins.end() || coin->Value == 0) continue;
        const auto most = std::int64_t{std::numeric_limits<int>::max()};
        _items.push_back({.Uid = uid, .Quantity = static_cast<int>(std::min(coin->Value, most))});
    }
}

void SendAllItemsToMail::SendToMail() {
    for (const items::ItemForAdd& item : _items)
        _mailManager.PutMessage({.Item = item.Uid,
                                 .Quantity = item.Quantity,
                                 .Placement = PLACEMENT,
                                 .Rare = item.Rare,
                                 .Stars = item.Stars});
}

void SendAllItemsToMail::ChangeAllItemsToArtefact() {
    for (items::IStorage* storage : _containersFactory.GetAllSavedContainers())
        for (items::Cell& cell : storage->Cells())
            if (IsOldArtefact(cell.Thing, cell.Rare)) cell.Rare = 2;
    _mailManager.Load();
    for (shop::MailMessage& message : _mailManager.GetMessages())
        if (IsOldArtefact(_itemsDb.Get(message.Item), message.Rare)) message.Rare = 2;
    _mailManager.Save();
}

}  // namespace assembly

SERVICE(assembly::SendAllItemsToMail)
