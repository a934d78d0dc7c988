#pragma once
// When each lever of the raft can be used.

#include "engine/container/Container.h"
#include "game/world/flight/ISwitcherCondition.h"

namespace app {
struct StatisticsAdd;
}
namespace markers {
class InteractivePointLongUnlocks;
}
namespace player {
class PlayerStatus;
}
namespace stations {
class BurnerManager;
}
namespace ui {
struct AlertsShow;
}

namespace world {

class FlightEnergyManager;
class FlyButtonManager;
class NotEnoughFuel;

// Tells why the burner doesn't carry the raft up.
struct FuelAlert {
    using FromContainer = void;
    FlyButtonManager& _flyButtonManager;
    stations::BurnerManager& _burnerManager;
    ui::AlertsShow& _alertsShow;
    NotEnoughFuel& _notEnoughFuel;
    void Show() const;  // unless the player knows
};

class BurnerSwitcherCondition final : public engine::Implements<ISwitcherCondition>, FuelAlert {
public:
    explicit BurnerSwitcherCondition(FuelAlert alert) : FuelAlert(alert) {}
    TypeSwitchers Type() const override { return TypeSwitchers::Burner; }
    bool IsEnabled(bool withAlert) override;
};

class EnergyUpSwitcherCondition final : public engine::Implements<ISwitcherCondition> {
public:
    EnergyUpSwitcherCondition(FlightEnergyManager& energy, ui::AlertsShow& alertsShow,
                              app::StatisticsAdd& statisticsAdd)
        : _energy(energy), _alertsShow(alertsShow), _statisticsAdd(statisticsAdd) {}
    TypeSwitchers Type() const override { return TypeSwitchers::FlightEnergyUp; }
    bool IsEnabled(bool withAlert) override;

private:
    FlightEnergyManager& _energy;
    ui::AlertsShow& _alertsShow;
    app::StatisticsAdd& _statisticsAdd;
};

struct HelmNeeds {
    using FromContainer = void;
    ui::AlertsShow& _alertsShow;
    player::PlayerStatus& _playerStatus;
};

// Whether he has the strength for the helm, and the raft can be steered.
class HelmCondition : public engine::Implements<ISwitcherCondition>, protected HelmNeeds {
protected:
    explicit HelmCondition(HelmNeeds needs) : HelmNeeds(needs) {}
    bool IsReady(bool withAlert) const;
};

class FlyStartSwitcherCondition final : public HelmCondition {
public:
    explicit FlyStartSwitcherCondition(HelmNeeds needs) : HelmCondition(needs) {}
    TypeSwitchers Type() const override { return TypeSwitchers::FlightStart; }
    bool IsEnabled(bool withAlert) override;
};

class FlyStartWithTakeoffSwitcherCondition final : public HelmCondition, FuelAlert {
public:
    FlyStartWithTakeoffSwitcherCondition(HelmNeeds needs, FuelAlert alert) : HelmCondition(needs), FuelAlert(alert) {}
    TypeSwitchers Type() const override { return TypeSwitchers::FlightStartWithTakeoff; }
    bool IsEnabled(bool withAlert) override;
};

// The wheel can be used once it is mended.
class RepairableSteeringWheelSwitcherCondition final : public engine::Implements<ISwitcherCondition> {
public:
    static constexpr const char *POINT = "RaftEngine", *RECIPE = "RaftEngineRecipe";

    explicit RepairableSteeringWheelSwitcherCondition(markers::InteractivePointLongUnlocks& locks) : _locks(locks) {}
    TypeSwitchers Type() const override { return TypeSwitchers::RepairableSteeringWheel; }
    bool IsEnabled(bool withAlert) override;

private:
    markers::InteractivePointLongUnlocks& _locks;
};

}  // namespace world
