/*
 * Finds a bag's row by its uid, the first match winning; the pointer leads into List and lasts
 * only until List changes.
 */
#include "game/items/bags/Bags.h"

namespace items {

const Bag* Bags::Find(const std::string& item) const {
    const auto found = std::ranges::find(List, item, &Bag::Uid);
    return found == List.end() ? nullptr : &*found;
}

}  // namespace items

TABLE(items::Bags, "Bags")
