#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/shop/mail/MailMessage.h"

#include <set>
#include <string>
#include <vector>

namespace app {
struct StatisticsAdd;
}
namespace items {
class Items;
}

namespace shop {

class MailIndexer;

struct MailManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<MailMessages, "mail.messages.data"> _data;
    MailIndexer& _indexer;
    items::Items& _items;
    app::StatisticsAdd& _statisticsAdd;
};

// Keeps what finds no room, what is won, and all boxes that the player hasn't opened, until he takes it.
class MailManager final : public engine::Implements<>, MailManagerNeeds {
public:
    static constexpr const char* SAVE_KEY = "mail.messages.data";

    explicit MailManager(MailManagerNeeds needs) : MailManagerNeeds(std::move(needs)) {}
    void PutMessage(MailMessage message);                // as many messages as it needs stacks
    void PutLootbox(const std::string& uid, int count);  // all of a kind lie in one message
    void Load() { _data.Load(); }
    void Save() { _data.Save(); }

    std::vector<MailMessage>& GetMessages() { return _data->Messages; }  // may be sorted, and kept with the next save
    int CountMessages() const { return static_cast<int>(_data->Messages.size()); }
    int CountOnlyNotShowed() const;
    int Count(const std::string& item) const;  // how many lie in all messages together
    void SetAllShowed();
    std::set<std::string> TakeNews();  // what has come since this was last asked

    // An index outside the list does nothing.
    void RemoveMessage(int index);
    void RemoveFromMessage(int index, const items::ItemForAdd& taken);
    void Take(const std::string& item, int quantity);  // from as many messages as it needs
    void RemoveLootBox(const std::string& uid);
    int GetLootboxCount(const std::string& productUid) const;
    void Remove(const std::string& item);
    static std::string GetLootboxHeader(const std::string& uid);  // up to the first dot

private:
    std::vector<MailMessage> GetStackMessages(const MailMessage& message) const;
    std::vector<MailMessage>::iterator FindLootbox(const std::string& uid) const;
    std::set<std::string> _news;
};

}  // namespace shop
