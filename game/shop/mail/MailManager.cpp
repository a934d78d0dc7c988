#include "game/shop/mail/MailManager.h"

#include "engine/container/Service.h"
#include "game/items/storage/Cell.h"
#include "game/items/giving/ItemsForAdd.h"

#include <algorithm>

namespace shop {

MailMessage MailMessage::Of(const items::Cell& cell, std::string placement) {
    return {.Item = cell.Thing ? cell.Thing->Uid.Uid : "",
            .Quantity = cell.Quantity,
            .Placement = std::move(placement),
            .Durability = cell.Durability,
            .Rare = cell.Rare,
            .Stars = cell.Stars,
            .ArtefactUnique = cell.ArtefactUnique};
}
MailMessage MailMessage::Of(const items::ItemForAdd& item, std::string placement) {
    return {.Item = item.Uid,
            .Quantity = item.Quantity,
            .Placement = std::move(placement),
            .Durability = item.Durability,
            .Rare = item.Rare,
            .Stars = item.Stars,
            .ArtefactUnique = item.ArtefactUnique};
}

void MailManager::PutMessage(MailMessage message) {
    _data->Messages.push_back(std::move(message));
    Save();
}
void MailManager::PutLootbox(const std::string& uid, int count) {
    PutMessage({.Item = uid, .Quantity = count, .Placement = "Lootbox"});
}

int MailManager::CountOnlyNotShowed() const {
    return static_cast<int>(std::ranges::count(_data->Messages, false, &MailMessage::Showed));
}
void MailManager::SetAllShowed() {
    for (MailMessage& message : _data->Messages) message.Showed = true;
}

void MailManager::RemoveMessage(int index) {
    if (index < 0 || index >= CountMessages()) return;
    _data->Messages.erase(_data->Messages.begin() + index);
    Save();
}
void MailManager::RemoveFromMessage(int index, const items::ItemForAdd& taken) {
    if (index < 0 || index >= CountMessages()) return;
    MailMessage& message = _data->Messages[index];
    message.Quantity -= taken.Quantity;
    if (message.Quantity <= 0) return RemoveMessage(index);
    Save();
}
void MailManager::RemoveLootBox(const std::string&) {}
int MailManager::GetLootboxCount(const std::string&) const { return 0; }
std::string MailManager::GetLootboxHeader(const std::string& uid) { return uid.substr(0, uid.find('.')); }

}  // namespace shop

STAND_IN(shop::MailManager)
