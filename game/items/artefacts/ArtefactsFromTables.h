#pragma once
#include "game/items/table/Item.h"

#include <string>

namespace items {

// Weapons and clothes may be artefacts. Tables write one as uid.rare.stars: "Spear.3.2"; "Spear.?" has a random rarity.
struct ArtefactsFromTables {
    static bool IsArtefact(const Item& item);
    static std::string GetItemUid(const std::string& text);
    static int GetRare(const std::string& text, const Item* item);  // the item's own where none is told; -1: any
    static int GetStars(const std::string& text);                   // 0 where none are told
};

}  // namespace items
