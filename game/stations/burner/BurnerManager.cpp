#include "game/stations/burner/BurnerManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/stations/burner/FuelSettings.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"

#include <algorithm>

namespace stations {

static constexpr const char *Name = "Burner", *Loaded = "FuelLoaded";

void BurnerManager::Initialize() {
    Fuel = &_factory.Container({.Uid = "Fuel", .Size = 5, .Resizable = true});
    _stations.ListenInitStation({this, [this](StationInstance& station) {
                                     if (station.Name() == Name) _changed.Fire();
                                 }});
}
StationInstance* BurnerManager::Burner() const {
    if (!_burner || !_stations.FindInstance(_burner->Uid)) {
        const auto all = _stations.FindStations(Name);
        _burner = all.empty() ? nullptr : all.front();
    }
    return _burner.Get();
}

int BurnerManager::GetCurrentFuel() const {
    const StationInstance* burner = Burner();
    return burner ? std::max(static_cast<int>(burner->Entry(Loaded)->Value), 0) : 0;
}
int BurnerManager::GetMaxFuel() const {
    const StationInstance* burner = Burner();
    return burner ? engine::RoundToInt(GetLevelCoef(*burner) * static_cast<float>(_settings.GetMaxFuel())) : 0;
}
float BurnerManager::GetLevelCoef(const StationInstance& burner) const {
    for (const StationUpgrade& level : burner.Upgrades())
        if (level.Level == burner.Level() + 1 && !level.Recipes.empty())
            return static_cast<float>(100 - level.Recipes.front().TimeCoef()) / 100;
    return 1;
}
int BurnerManager::GetFutureFuel() const {
    int fuel = GetCurrentFuel();
    for (const items::Cell& cell : Fuel->Cells())
        if (cell.Thing) fuel += _settings.GetFuel(cell.Thing->Uid.Uid) * cell.Quantity;
    return std::min(fuel, GetMaxFuel());
}
bool BurnerManager::IsEmpty() const {
    return std::ranges::none_of(Fuel->Cells(), [](const items::Cell& cell) { return cell.Thing; });
}

void BurnerManager::SetFuel(int fuel) {
    if (StationInstance* burner = Burner()) burner->Entry(Loaded)->Value = std::clamp(fuel, 0, GetMaxFuel());
    _changed.Fire();
}
void BurnerManager::AddFuel() {
    int fuel = GetCurrentFuel();
    const int most = GetMaxFuel();
    for (items::Cell& cell : Fuel->Cells())
        while (cell.Thing && fuel < most) {
            fuel += _settings.GetFuel(cell.Thing->Uid.Uid);
            cell.Remove(1);
        }
    Fuel->Fire();
    SetFuel(fuel);
    _store.Save();
}
void BurnerManager::AddPercentFuel(int percent) {
    SetFuel(GetCurrentFuel() + engine::RoundToInt(static_cast<double>(GetMaxFuel()) * percent / 100));
    _store.Save();
}
void BurnerManager::BurnFuelWhenFly() {
    if (const int fuel = GetCurrentFuel()) SetFuel(fuel - 1);
}

}  // namespace stations

SERVICE(stations::BurnerManager)
