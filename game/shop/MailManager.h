#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "game/items/Cell.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace shop {

// What the player has been given and doesn't carry yet.
struct MailMessage {
    std::string Item;
    int Quantity = 0;
    std::string Placement;  // where it came from
    int Index = 0;
    bool Showed = false;
    int Durability = 0, Rare = 0, Stars = 0, ArtefactUnique = 0;
    static MailMessage Of(const items::Cell& cell, std::string placement);
    FIELDS(Item, Quantity, Placement, Index, Showed, Durability, Rare, Stars, ArtefactUnique)
};

struct MailMessages {
    std::vector<MailMessage> Messages;
    FIELDS(Messages)
};

class MailManager final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "mail.messages.data";

    explicit MailManager(framework::IDataService& dataService) : _dataService(dataService) { Load(); }
    void PutMessage(MailMessage message);
    std::vector<MailMessage>& GetMessages() { return _data.Messages; }
    void Load();
    void Save();

private:
    framework::IDataService& _dataService;
    MailMessages _data;
};

}  // namespace shop
