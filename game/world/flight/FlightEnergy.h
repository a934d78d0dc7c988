#pragma once
// The energy without which nobody can steer: a spring, wound up by the crank.

#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/world/flight/IIndicatorDataSource.h"

namespace app {
struct StatisticsAdd;
}
namespace framework {
struct IDataService;
}
namespace stations {
class BurnerManager;
class FuelSettings;
}  // namespace stations
namespace ui {
struct ApplicationQuit;
}

namespace world {

struct FlightInterfaceEnable;
struct TurnSwitcher;

// Each scene begins with the same energy. What is saved only records how much was left.
class FlightEnergySaver final : public engine::Implements<> {
public:
    static constexpr const char* SAVE_KEY = "flight.energy.value.save";
    static constexpr int AtStart = 200;
    static inline engine::Global<int> FLY_ENERGY{AtStart, engine::Renew::WithScene};

    FlightEnergySaver(framework::IDataService& store, ui::ApplicationQuit& quit);
    ~FlightEnergySaver() { Save(); }

private:
    void Save();
    framework::IDataService& _store;
};

struct FlightEnergyManagerNeeds {
    using FromContainer = void;
    FlightEnergySaver& _saver;  // used by being there: it writes the energy down at the end
    stations::FuelSettings& _fuelSettings;
    TurnSwitcher& _turnSwitcher;
    FlightInterfaceEnable& _flightInterfaceEnable;
    app::StatisticsAdd& _statisticsAdd;
};

class FlightEnergyManager final : public engine::Implements<>, FlightEnergyManagerNeeds {
public:
    explicit FlightEnergyManager(FlightEnergyManagerNeeds needs);
    void FlightStart();  // the player takes the helm
    void EnergyUp();
    float GetNormalize() const;  // 0 to 1
    bool IsEnergyMax() const;
    engine::Signal<> OnChange;
};

// --- The gauges' sources ---

class IndicatorDataSourceFlightEnergy final : public engine::Implements<IIndicatorDataSource> {
public:
    explicit IndicatorDataSourceFlightEnergy(FlightEnergyManager& energy);
    IndicatorType Type() const override { return IndicatorType::FlightEnergy; }
    float GetNormalize() override { return _energy.GetNormalize(); }
    void ListenChangeNormalizeValue(engine::Callback<float> onChange) override { _changed.Listen(std::move(onChange)); }
    void UnListenChangeNormalizeValue(const engine::Callback<float>& onChange) override { _changed.Unlisten(onChange); }

private:
    FlightEnergyManager& _energy;
    engine::Signal<float> _changed;
};

class IndicatorDataSourceFuel final : public engine::Implements<IIndicatorDataSource> {
public:
    explicit IndicatorDataSourceFuel(stations::BurnerManager& burner);
    IndicatorType Type() const override { return IndicatorType::Fuel; }
    float GetNormalize() override;
    void ListenChangeNormalizeValue(engine::Callback<float> onChange) override { _changed.Listen(std::move(onChange)); }
    void UnListenChangeNormalizeValue(const engine::Callback<float>& onChange) override { _changed.Unlisten(onChange); }

private:
    stations::BurnerManager& _burner;
    engine::Signal<float> _changed;
};

}  // namespace world
