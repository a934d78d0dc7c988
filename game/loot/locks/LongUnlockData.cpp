#include "game/loot/locks/LongUnlockData.h"

#include <algorithm>

namespace loot {

const LongUnlockData::LongUnlock* LongUnlockData::Get(const std::string& uid) const {
    const auto row = std::ranges::find(_elements, uid, &LongUnlock::Uid);
    return row == _elements.end() ? nullptr : &*row;
}
std::vector<LongUnlockData::Item> LongUnlockData::GetItems(const std::string& uid) const {
    const LongUnlock* row = Get(uid);
    return row ? row->Items : std::vector<Item>();
}
std::vector<const LongUnlockData::LongUnlock*> LongUnlockData::GetAllWithItem(const std::string&) const { return {}; }

}  // namespace loot

STAND_IN(loot::LongUnlockData)
