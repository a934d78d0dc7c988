#pragma once
// The kinds of single things that lie about.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace loot {

struct FreeResDataValue {
    std::string Uid, Item;
    int Durability = 0;       // 0: as new
    bool ToMail = false;      // where there is no room for it
    int RespawnCount = 0;     // how often it comes back
    int Rare = 0, Stars = 0;  // -1: drawn, for what can have a rarity
    FIELDS(Uid, Item, Durability, ToMail, RespawnCount, Rare, Stars)
};

class FreeResData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    const FreeResDataValue* Get(const std::string& uid) const;  // an unknown one is logged

private:
    std::vector<FreeResDataValue> _data;
};

}  // namespace loot
