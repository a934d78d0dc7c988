#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace worldmap {

// The places on the menu's map, each a template with a LocationView.
class LocationsDb final : public framework::DownloadableScriptableObject {
public:
    struct Location {
        std::string Uid, Template;
        FIELDS(Uid, Template)
    };
    FIELDS(_locations, _markerPrefab)
    const std::vector<Location>& Locations() const { return _locations; }
    const std::string& MarkerPrefab() const { return _markerPrefab; }

private:
    std::vector<Location> _locations;
    std::string _markerPrefab;
};

}  // namespace worldmap
