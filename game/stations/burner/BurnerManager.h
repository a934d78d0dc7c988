#pragma once
#include "engine/container/Container.h"

#include <string>

namespace items {
class ContainersFactory;
struct IStorage;
}  // namespace items
namespace framework {
struct IDataService;
}

namespace stations {

class FuelSettings;
class StationInstance;
class StationManager;

// The fuel that keeps the raft in the air, in seconds of flight. It is in the burner that stands now; without one there
// is none.
class BurnerManager final : public engine::Implements<engine::IInitializable> {
public:
    BurnerManager(items::ContainersFactory& factory, FuelSettings& settings, StationManager& stations,
                  framework::IDataService& store)
        : _factory(factory), _settings(settings), _stations(stations), _store(store) {}
    void Initialize() override;

    items::IStorage* Fuel = nullptr;  // what lies there to be burnt: the same for every burner

    int GetCurrentFuel() const;
    int GetMaxFuel() const;
    int GetFutureFuel() const;         // once all that lies there is burnt
    bool IsEmpty() const;              // nothing lies there
    void AddFuel();                    // burns what lies there, as far as there is room
    void AddPercentFuel(int percent);  // of a full tank
    void BurnFuelWhenFly();            // takes the fuel of one second
    void ListenOnChange(engine::Callback<> onChange) { _changed.Listen(std::move(onChange)); }

private:
    StationInstance* Burner() const;
    float GetLevelCoef(const StationInstance& burner) const;
    void SetFuel(int fuel);

    items::ContainersFactory& _factory;
    FuelSettings& _settings;
    StationManager& _stations;
    framework::IDataService& _store;
    mutable engine::Ref<StationInstance> _burner;
    engine::Signal<> _changed;
};

}  // namespace stations
