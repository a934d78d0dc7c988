#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace craft {

struct CraftGroupValue {
    FIELDS(_groupUid, _icon)
    std::string _groupUid, _icon;
};

// The craft window's tabs.
class CraftGroupsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_groups, _sortList)
    const std::vector<std::string>& SortList() const { return _sortList; }
    const CraftGroupValue* TryGet(const std::string& group) const;

private:
    std::vector<CraftGroupValue> _groups;
    std::vector<std::string> _sortList;
};

}  // namespace craft
