/*
 * Looks up and removes rows of the construction table by uid, over a permanent list and a list of
 * temporary rows.
 */
#include "game/building/pieces/NewConstructions.h"

#include "engine/core/Log.h"

#include <algorithm>

namespace building {

// For callers that expect the row to exist. It still returns null after logging, so they must
// check.
const NewConstructionsValue* NewConstructions::Get(const std::string& uid) const {
    const NewConstructionsValue* row = Find(uid);
    if (!row) engine::LogError("Добавьте новую конструкцию в NewConstructions " + uid);
    return row;
}
// Permanent rows come first and hide a temporary one with the same uid. A pointer to a temporary
// row dies when that row is removed.
const NewConstructionsValue* NewConstructions::Find(const std::string& uid) const {
    const auto isIt = [&](const NewConstructionsValue& row) { return row.Uid == uid; };
    if (const auto row = std::find_if(_list.begin(), _list.end(), isIt); row != _list.end()) return &*row;
    const auto row = std::find_if(_temporaryConstructions.begin(), _temporaryConstructions.end(), isIt);
    return row != _temporaryConstructions.end() ? &*row : nullptr;
}
void NewConstructions::RemoveTemporary(const std::string& uid) {
    std::erase_if(_temporaryConstructions, [&](auto& row) { return row.Uid == uid; });
}
void NewConstructions::RemoveTemporaryByFragment(const std::string& fragment) {
    std::erase_if(_temporaryConstructions, [&](auto& row) { return row.Uid.find(fragment) != std::string::npos; });
}

}  // namespace building

TABLE(building::NewConstructions, "NewConstructions")
