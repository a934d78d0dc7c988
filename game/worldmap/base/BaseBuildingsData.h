#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace worldmap {

ENUM(BaseBuildingType, LandingZone, WatchTower, Station, Trash, Interior, House, Extractor)

struct BaseBuildingValue {
    std::string Uid;
    int StartLevel = 0;
    int MaxLevel = 0;  // nothing better is offered from there on
    BaseBuildingType Type = BaseBuildingType::LandingZone;
    std::string AddParameter;     // which station or extractor; the container that fills a heap
    bool RemovedOnStart = false;  // it isn't there at first
    std::string Location;
    FIELDS(Uid, StartLevel, MaxLevel, Type, AddParameter, RemovedOnStart, Location)
};

// What stands in the yard, or may. No uid has a dot.
class BaseBuildingsData final : public framework::DownloadableScriptableObject {
public:
    static constexpr const char* LOCATION = "Loc_Base";  // the yard itself
    FIELDS(_data)
    const BaseBuildingValue* Get(const std::string& uid) const;  // none, and a log line, without a row
    const BaseBuildingValue* GetWithoutError(const std::string& uid) const;
    const std::vector<BaseBuildingValue>& GetAll() const { return _data; }
    std::vector<const BaseBuildingValue*> GetAllOnLocation(const std::string& location) const;

private:
    std::vector<BaseBuildingValue> _data;
};

}  // namespace worldmap
