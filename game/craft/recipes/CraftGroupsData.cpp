#include "game/craft/recipes/CraftGroupsData.h"

#include <algorithm>

namespace craft {

const CraftGroupValue* CraftGroupsData::TryGet(const std::string& group) const {
    const auto found = std::ranges::find(_groups, group, &CraftGroupValue::_groupUid);
    return found == _groups.end() ? nullptr : &*found;
}

}  // namespace craft

TABLE(craft::CraftGroupsData, "CraftGroupsData")
