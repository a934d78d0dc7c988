#pragma once
// Where things come from, as players are told.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace items {

struct WhereFindLocations {
    std::string Location;  // a place's uid, or "everywhere"
    std::string Icon;      // else the place's own
    FIELDS(Location, Icon)
};
struct GlobalMapDropValue {
    std::string Item;
    std::vector<WhereFindLocations> Places;
    std::string Description;  // the id of a hint
    FIELDS(Item, Places, Description)
};

class GlobalMapDrop final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_data)
    const std::vector<GlobalMapDropValue>& Data() const { return _data; }
    const GlobalMapDropValue* Find(const std::string& item) const;                    // the first; or none
    const std::vector<WhereFindLocations>* GetPlaces(const std::string& item) const;  // none for what lies nowhere
    std::string GetDescription(const std::string& item) const;
    void Clear() override { _data.clear(); }

private:
    std::vector<GlobalMapDropValue> _data;
};

}  // namespace items
