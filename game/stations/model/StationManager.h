#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace stations {

class StationInstance;
class UIStationComponent;

// All stations of the scene "Game", and who opens their windows. Who looks for one gets none when there is none.
class StationManager final : public engine::Implements<> {
public:
    StationInstance* Current = nullptr;  // whose window is open, or opens

    void InitializeStation(UIStationComponent& /*component*/) {}
    // Of a building of the yard, once. What it would call at the end is never needed.
    StationInstance* InitializeStationInBuilding(const std::string& /*uid*/, const std::string& /*station*/,
                                                 engine::Callback<> /*onDispose*/ = {}) {
        return nullptr;
    }
    void SetStationByName(const std::string& /*station*/, int /*level*/) {}  // and makes it the current one
    void DestroyAllBaseBuildings() {}
    void ListenInitStation(engine::Callback<StationInstance&> /*onInit*/) {}

    void OpenUid(const std::string& /*uid*/) {}
    void Open(const std::string& /*station*/, const std::string& /*recipe*/ = "") {}  // the first of that name
    void OpenPrevChest() {}                                // the chest opened last is the current one again
    void SetStatusStorage(const std::string& /*name*/) {}  // the station behind it is the current one

    StationInstance* FindInstance(const std::string& /*uid*/) const { return nullptr; }
    std::vector<StationInstance*> FindStations(const std::string& /*station*/) const { return {}; }
    std::vector<StationInstance*> FindInstancesByKind(const std::string& /*kind*/) const { return {}; }
    std::vector<StationInstance*> GetAllStations() const { return {}; }  // the oldest first
};

}  // namespace stations
