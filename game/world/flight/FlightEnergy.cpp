#include "game/world/flight/FlightEnergy.h"

#include "engine/container/Service.h"
#include "game/app/startup/ApplicationQuit.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/burner/FuelSettings.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/TurnSwitcher.h"

#include <algorithm>

namespace world {

FlightEnergySaver::FlightEnergySaver(framework::IDataService& store, ui::ApplicationQuit& quit) : _store(store) {
    quit.Listen(this, &FlightEnergySaver::Save);
}
void FlightEnergySaver::Save() {
    _store.SetInt(SAVE_KEY, FLY_ENERGY);
    _store.Save();
}

FlightEnergyManager::FlightEnergyManager(FlightEnergyManagerNeeds needs) : FlightEnergyManagerNeeds(needs) {
    _turnSwitcher.Listen(this, [this](TypeSwitchers type) {
        if (type == TypeSwitchers::FlightStart) FlightStart();
        if (type == TypeSwitchers::FlightEnergyUp) EnergyUp();
        if (type != TypeSwitchers::FlightStartWithTakeoff) return;
        if (!FlyManager::IsFly()) _turnSwitcher.Fire(TypeSwitchers::Burner);
        _turnSwitcher.Fire(TypeSwitchers::FlightStart);
    });
}

void FlightEnergyManager::FlightStart() {
    if (FlightEnergySaver::FLY_ENERGY <= 0) return;
    _statisticsAdd.Fire("flight.switcher.click", 1);
    _flightInterfaceEnable.Fire(true);
}
void FlightEnergyManager::EnergyUp() {
    FlightEnergySaver::FLY_ENERGY =
        std::min(FlightEnergySaver::FLY_ENERGY + _fuelSettings.EnergyPerClick, _fuelSettings.MAXEnergy);
    if (IsEnergyMax()) _statisticsAdd.Fire("flight_energy.max", 1);
    OnChange.Fire();
}
float FlightEnergyManager::GetNormalize() const {
    const int most = _fuelSettings.MAXEnergy;
    return most > 0 ? static_cast<float>(FlightEnergySaver::FLY_ENERGY) / static_cast<float>(most) : 0;
}
bool FlightEnergyManager::IsEnergyMax() const { return FlightEnergySaver::FLY_ENERGY >= _fuelSettings.MAXEnergy; }

IndicatorDataSourceFlightEnergy::IndicatorDataSourceFlightEnergy(FlightEnergyManager& energy) : _energy(energy) {
    _energy.OnChange.Listen(this, [this] { _changed.Fire(GetNormalize()); });
}

IndicatorDataSourceFuel::IndicatorDataSourceFuel(stations::BurnerManager& burner) : _burner(burner) {
    _burner.ListenOnChange({this, [this] { _changed.Fire(GetNormalize()); }});
}
float IndicatorDataSourceFuel::GetNormalize() {
    const int most = _burner.GetMaxFuel();
    return most > 0 ? static_cast<float>(_burner.GetCurrentFuel()) / static_cast<float>(most) : 0;
}

}  // namespace world

SERVICE(world::FlightEnergySaver)
SERVICE(world::FlightEnergyManager)
SERVICE(world::IndicatorDataSourceFlightEnergy)
SERVICE(world::IndicatorDataSourceFuel)
