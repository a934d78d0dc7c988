#pragma once
// The table of places, as maps, the watchtower and the timers of what grows back read it.

#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace world {

struct LocationResource {
    std::string Uid;
    float Amount = 0;  // stars
    FIELDS(Uid, Amount)
};

struct LocationModel {
    std::string Uid;
    float DifficultyLvl = 0;
    std::vector<std::string> DropContainerItemUids;
    std::vector<LocationResource> Resources;
    std::string PreviewImageUid, Icon;
    std::string LocalizationKey;  // the domain of "Name" and "Description"
    int RespawnTime = 0;          // minutes
    FIELDS(Uid, DifficultyLvl, DropContainerItemUids, Resources, PreviewImageUid, Icon, LocalizationKey, RespawnTime)
};

class GlobalMapLocationsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_locations)
    const std::vector<LocationModel>& Locations() const { return _locations; }

private:
    std::vector<LocationModel> _locations;
};

struct ILocationService {
    virtual ~ILocationService() = default;
    virtual const LocationModel* FindByUid(const std::string& uid) const = 0;  // a missing one is logged
};

}  // namespace world
