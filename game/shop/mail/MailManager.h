#pragma once
#include "game/app/save/SavedRecord.h"
#include "game/shop/mail/MailMessage.h"

#include <string>
#include <vector>

namespace shop {

// Keeps what finds no room, what is won, and unopened loot boxes, until the player takes it.
class MailManager final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "mail.messages.data";

    explicit MailManager(app::SavedRecord<MailMessages, "mail.messages.data"> data) : _data(std::move(data)) {}
    void PutMessage(MailMessage message);  // as many messages as it needs stacks
    void PutLootbox(const std::string& uid, int count);
    void Load() { _data.Load(); }
    void Save() { _data.Save(); }

    std::vector<MailMessage>& GetMessages() { return _data->Messages; }  // may be sorted, and kept with the next save
    int CountMessages() const { return static_cast<int>(_data->Messages.size()); }
    int CountOnlyNotShowed() const;
    void SetAllShowed();

    // An index outside the list does nothing.
    void RemoveMessage(int index);
    void RemoveFromMessage(int index, const items::ItemForAdd& taken);
    void RemoveLootBox(const std::string& uid);
    int GetLootboxCount(const std::string& productUid) const;
    static std::string GetLootboxHeader(const std::string& uid);  // up to the first dot

private:
    app::SavedRecord<MailMessages, "mail.messages.data"> _data;
};

}  // namespace shop
