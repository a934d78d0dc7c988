#pragma once
#include "engine/container/Container.h"
#include "engine/core/Life.h"

#include <string>

namespace stations {
class StationManager;
class Stations;
}  // namespace stations
namespace ui {
class WindowsController;
}

namespace items {

// Leads to the station that makes a thing; to that station's recipe while the player has none.
class WhereMade final : public engine::Implements<> {
public:
    WhereMade(stations::Stations& stations, stations::StationManager& stationManager, ui::WindowsController& windows)
        : _stations(stations), _stationManager(stationManager), _windows(windows) {}
    engine::Callback<> Make(const std::string& uid);  // none for what no station makes

private:
    stations::Stations& _stations;
    stations::StationManager& _stationManager;
    ui::WindowsController& _windows;
};

}  // namespace items
