#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace items {
struct Cell;
struct Item;
struct ItemForAdd;
}  // namespace items

namespace shop {

// Something that the player has been given and doesn't carry yet.
struct MailMessage {
    std::string Item;  // also the uid of a loot box
    int Quantity = 0;
    std::string Placement;  // where it came from
    int Index = 0;          // rises with every message; 0 for loot boxes
    bool Showed = false;
    int Durability = 0, Rare = 0, Stars = 0, ArtefactUnique = 0;
    std::string Name;                         // for who shows it
    const items::Item* ItemFromDb = nullptr;  // for who shows it
    FIELDS(Item, Quantity, Placement, Index, Showed, Durability, Rare, Stars, ArtefactUnique)
    bool operator==(const MailMessage&) const = default;

    static MailMessage Of(const items::Cell& cell, std::string placement);
    static MailMessage Of(const items::ItemForAdd& item, std::string placement);
};

struct MailMessages {
    std::vector<MailMessage> Messages;
    FIELDS(Messages)
    bool operator==(const MailMessages&) const = default;
};

}  // namespace shop
