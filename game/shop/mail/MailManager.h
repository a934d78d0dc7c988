#pragma once
#include "engine/container/Container.h"
#include "game/shop/mail/MailMessage.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace shop {

// Keeps what finds no room, what is won, and unopened loot boxes, until the player takes it.
class MailManager final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "mail.messages.data";

    explicit MailManager(framework::IDataService& dataService) : _dataService(dataService) { Load(); }
    void PutMessage(MailMessage message);  // as many messages as it needs stacks
    void PutLootbox(const std::string& uid, int count);
    void Load();
    void Save();

    std::vector<MailMessage>& GetMessages() { return _data.Messages; }  // may be sorted, and kept with the next save
    int CountMessages() const { return static_cast<int>(_data.Messages.size()); }
    int CountOnlyNotShowed() const;
    void SetAllShowed();

    // An index outside the list does nothing.
    void RemoveMessage(int index);
    void RemoveFromMessage(int index, const items::ItemForAdd& taken);
    void RemoveLootBox(const std::string& uid);
    int GetLootboxCount(const std::string& productUid) const;
    static std::string GetLootboxHeader(const std::string& uid);  // up to the first dot

private:
    framework::IDataService& _dataService;
    MailMessages _data;
};

}  // namespace shop
