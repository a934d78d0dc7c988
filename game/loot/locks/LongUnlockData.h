#pragma once
// Locks that open when they are filled with things.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace loot {

ENUM(LongUnlockType, SixItems, Fuel, BunkerKeyCard, LeadersBoard, Modern)

class LongUnlockData final : public framework::DownloadableScriptableObject {
public:
    struct Item {
        std::string Uid;
        int Quantity = 0;
        FIELDS(Uid, Quantity)
    };
    struct TextKeys {
        std::string Header, Description, Button;
        FIELDS(Header, Description, Button)
    };
    struct LongUnlock {
        std::string Uid, Picture;
        LongUnlockType Type = LongUnlockType::Modern;
        std::vector<Item> Items;  // one slot each
        TextKeys Keys;
        FIELDS(Uid, Picture, Type, Items, Keys)
    };
    FIELDS(_elements)

    const LongUnlock* Get(const std::string& uid) const;
    std::vector<Item> GetItems(const std::string& uid) const;  // none for a lock that isn't there
    std::vector<const LongUnlock*> GetAllWithItem(const std::string& itemUid) const;

private:
    std::vector<LongUnlock> _elements;
};

}  // namespace loot
