#include "game/shop/mail/MailManager.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/storage/Cell.h"
#include "game/items/table/Items.h"
#include "game/shop/mail/MailIndexer.h"

#include <algorithm>
#include <utility>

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

// --- What comes ---

void MailManager::PutMessage(MailMessage message) {
    using enum items::ThingClass;
    const items::Item* item = _items.Get(items::ThingType(message.Item));
    if (item && (item->Kind == LootBox || item->Kind == SuperBox)) return PutLootbox(message.Item, message.Quantity);
    _news.insert(message.Item);
    for (MailMessage& piece : GetStackMessages(message)) {
        piece.Index = _indexer.GetNextIndex();
        _data->Messages.push_back(std::move(piece));
    }
    Save();
}
// A message that fits into one stack stays as it is. A larger one is split, and its things are as new.
std::vector<MailMessage> MailManager::GetStackMessages(const MailMessage& message) const {
    const items::Item* item = _items.Get(items::ThingType(message.Item));
    const int stack = item ? std::max(1, item->StackSize) : message.Quantity;
    if (message.Quantity <= stack) return {message};
    std::vector<MailMessage> pieces;
    for (int left = message.Quantity; left > 0; left -= stack)
        pieces.push_back({.Item = message.Item,
                          .Quantity = std::min(left, stack),
                          .Placement = message.Placement,
                          .Rare = message.Rare,
                          .Stars = message.Stars});
    return pieces;
}

void MailManager::PutLootbox(const std::string& uid, int count) {
    auto& messages = _data->Messages;
    if (const auto same = FindLootbox(uid); same != messages.end()) {
        count += same->Quantity;
        messages.erase(same);
    }
    messages.insert(messages.begin(), {.Item = GetLootboxHeader(uid), .Quantity = count, .Placement = "Lootbox"});
    _news.insert(GetLootboxHeader(uid));
    Save();
    _statisticsAdd.Fire("new.mail", 1);
}

// --- What waits ---

int MailManager::CountOnlyNotShowed() const {
    return static_cast<int>(std::ranges::count(_data->Messages, false, &MailMessage::Showed));
}
int MailManager::Count(const std::string& item) const {
    int count = 0;
    for (const MailMessage& message : _data->Messages)
        if (message.Item == item) count += message.Quantity;
    return count;
}
void MailManager::SetAllShowed() {
    for (MailMessage& message : _data->Messages) message.Showed = true;
}
std::set<std::string> MailManager::TakeNews() { return std::exchange(_news, {}); }

std::vector<MailMessage>::iterator MailManager::FindLootbox(const std::string& uid) const {
    return std::ranges::find(_data->Messages, GetLootboxHeader(uid), &MailMessage::Item);
}
int MailManager::GetLootboxCount(const std::string& productUid) const {
    const auto found = FindLootbox(productUid);
    return found == _data->Messages.end() ? 0 : found->Quantity;
}
std::string MailManager::GetLootboxHeader(const std::string& uid) { return uid.substr(0, uid.find('.')); }

// --- What goes ---

void MailManager::RemoveMessage(int index) {
    if (index < 0 || index >= CountMessages()) return;
    _data->Messages.erase(_data->Messages.begin() + index);
    Save();
    _statisticsAdd.Fire("Mail.Take", 1);
}
void MailManager::RemoveFromMessage(int index, const items::ItemForAdd& taken) {
    if (index < 0 || index >= CountMessages()) return;
    MailMessage& message = _data->Messages[index];
    message.Item = taken.Uid;
    message.Quantity -= taken.Quantity;
    if (message.Quantity <= 0) return RemoveMessage(index);
    Save();
}
void MailManager::Take(const std::string& item, int quantity) {
    for (int i = CountMessages() - 1; i >= 0 && quantity > 0; --i) {
        if (_data->Messages[i].Item != item) continue;
        const int taken = std::min(quantity, _data->Messages[i].Quantity);
        RemoveFromMessage(i, {.Uid = item, .Quantity = taken});
        quantity -= taken;
    }
}
void MailManager::RemoveLootBox(const std::string& uid) {
    const auto box = FindLootbox(uid);
    if (box == _data->Messages.end()) return;
    if (--box->Quantity <= 0) _data->Messages.erase(box);
    Save();
    _statisticsAdd.Fire("Mail.Take", 1);
}
void MailManager::Remove(const std::string& item) {
    std::erase_if(_data->Messages, [&](const MailMessage& message) { return message.Item == item; });
    Save();
}

}  // namespace shop

SERVICE(shop::MailManager)
