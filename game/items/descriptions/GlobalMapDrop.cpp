#include "game/items/descriptions/GlobalMapDrop.h"

#include <algorithm>

namespace items {

const GlobalMapDropValue* GlobalMapDrop::Find(const std::string& item) const {
    const auto found = std::ranges::find(_data, item, &GlobalMapDropValue::Item);
    return found == _data.end() ? nullptr : &*found;
}
const std::vector<WhereFindLocations>* GlobalMapDrop::GetPlaces(const std::string& item) const {
    const GlobalMapDropValue* row = Find(item);
    return row ? &row->Places : nullptr;
}
std::string GlobalMapDrop::GetDescription(const std::string& item) const {
    const GlobalMapDropValue* row = Find(item);
    return row ? row->Description : "";
}

}  // namespace items

TABLE(items::GlobalMapDrop, "GlobalMapDrop")
