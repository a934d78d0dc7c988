/*
 * Reads the dotted notation in which tables name an artefact, part by part, and tells which kinds
 * of thing can be one. Rarity and stars are parsed separately from the same text, and a part that
 * is missing or no whole number falls back to a default instead of failing.
 */
#include "game/items/artefacts/ArtefactsFromTables.h"

#include <algorithm>
#include <charconv>
#include <optional>
#include <string_view>

namespace items {
namespace {

// Drops one dotted part for each index, then cuts at the next dot: in "Spear.3.2" index 1 gives
// "3" and index 3 gives nothing. The view points into the caller's text.
std::optional<std::string_view> PartOf(std::string_view text, int index) {
    while (index-- > 0) {
        const std::size_t dot = text.find('.');
        if (dot == std::string_view::npos) return {};
        text.remove_prefix(dot + 1);
    }
    return text.substr(0, text.find('.'));
}
std::optional<int> NumberOf(std::string_view text, int index) {
    const auto part = PartOf(text, index);
    int number = 0;
    if (!part || part->empty()) return {};
    const auto [end, error] = std::from_chars(part->data(), part->data() + part->size(), number);
    // The whole part must be digits, so "3x" is refused rather than read as 3.
    return error == std::errc() && end == part->data() + part->size() ? std::optional(number) : std::nullopt;
}

}  // namespace

bool ArtefactsFromTables::IsArtefact(const Item& item) {
    using enum ThingClass;
    switch (item.Kind) {
        case Weapon:
        case Hat:
        case Cape:
        case Pants:
        case Boots:
        case LongrangedWeapon:
            return true;
        default:
            return false;
    }
}
std::string ArtefactsFromTables::GetItemUid(const std::string& text) { return text.substr(0, text.find('.')); }
int ArtefactsFromTables::GetRare(const std::string& text, const Item* item) {
    if (PartOf(text, 1) == "?" && !PartOf(text, 2)) return -1;
    const auto rare = NumberOf(text, 1);
    // Numbers out of range are pulled in: "Spear.9" gives 4 and "Spear.0" gives 1. Plain "Spear"
    // takes the item's rarity, or 0 without an item.
    return rare ? std::clamp(*rare, 1, 4) : item ? item->BaseRare : 0;
}
int ArtefactsFromTables::GetStars(const std::string& text) {
    const auto stars = NumberOf(text, 2);
    return stars ? std::clamp(*stars, 1, 6) : 0;
}

}  // namespace items
