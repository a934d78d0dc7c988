/*
 * Looks up rows of the lock table by their uid or by a thing they ask for. A uid that isn't there
 * is logged by Get, and so by GetItems too.
 */
#include "game/loot/locks/LongUnlockData.h"

#include "engine/core/Find.h"
#include "engine/core/Log.h"

#include <algorithm>

namespace loot {

const LongUnlockData::LongUnlock* LongUnlockData::Get(const std::string& uid) const {
    const LongUnlock* row = engine::FindBy(_elements, &LongUnlock::Uid, uid);
    if (!row) engine::LogError("[LongUnlockData]\nCan't find long unblock object with uid = " + uid);
    return row;
}
std::vector<LongUnlockData::Item> LongUnlockData::GetItems(const std::string& uid) const {
    const LongUnlock* row = Get(uid);
    return row ? row->Items : std::vector<Item>();
}
std::vector<const LongUnlockData::LongUnlock*> LongUnlockData::GetAllWithItem(const std::string& itemUid) const {
    std::vector<const LongUnlock*> found;
    for (const LongUnlock& each : _elements) {
        // A row is left out if it shares picture or header with one already found. Rows p1/h1,
        // p1/h2 and p2/h2 give the first and the third, as the second was never added.
        const bool isKnown = std::ranges::any_of(found, [&](const LongUnlock* other) {
            return other->Picture == each.Picture || other->Keys.Header == each.Keys.Header;
        });
        if (!isKnown && engine::FindBy(each.Items, &Item::Uid, itemUid)) found.push_back(&each);
    }
    return found;
}

}  // namespace loot

TABLE(loot::LongUnlockData, "LongUnlockData")
