#include "game/world/flight/SwitcherConditions.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/player/health/PlayerStatus.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/flight/FlightEnergy.h"
#include "game/world/flight/FlyButtonManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/NotEnoughFuel.h"
#include "game/world/places/MapLocationManager.h"

namespace world {

using app::BlockMechanicsService, app::EMechanic;

void FuelAlert::Show() const {
    if (!FlyManager::IsFuelEnd || _flyButtonManager.IsNotWithAlertConditions()) return;
    _alertsShow.Fire(WhyNoFire(_burnerManager));
    _notEnoughFuel.NotEnoughNow(false);
}

bool BurnerSwitcherCondition::IsEnabled(bool withAlert) {
    if (MapLocationManager::IsBaseNow) return true;
    if (FlyManager::IsFly()) {
        if (withAlert) _alertsShow.Fire("Lever.Flying");
        return false;
    }
    const bool isBlocked = _flyButtonManager.IsBlocked();
    if (isBlocked && withAlert)
        BlockMechanicsService::IsBlocked(EMechanic::RaftTakeOff) ? _alertsShow.Fire("Lever.NotYet") : Show();
    return !isBlocked;
}

bool EnergyUpSwitcherCondition::IsEnabled(bool withAlert) {
    if (!_energy.IsEnergyMax()) return true;
    if (withAlert) {
        _alertsShow.Fire("Max.FlyEnergy.Now");
        _statisticsAdd.Fire("flight_energy.max", 1);
    }
    return false;
}

// --- The helm ---

bool HelmCondition::IsReady(bool withAlert) const {
    const bool hasEnergy = FlightEnergySaver::FLY_ENERGY >= 1;
    const bool isFed = _playerStatus.Hunger().Value() >= 1 && _playerStatus.Thirst().Value() >= 1;
    if (withAlert && !(hasEnergy && isFed)) _alertsShow.Fire(hasEnergy ? "NoFlight.Hunger" : "No.FlightEnergy");
    return hasEnergy && isFed && !building::ReplaceSignals::IsReplace && !MapLocationManager::IsBaseNow;
}

bool FlyStartSwitcherCondition::IsEnabled(bool withAlert) {
    if (!FlyManager::IsFly()) {
        const bool canTakeOff = !BlockMechanicsService::IsBlocked(EMechanic::RaftTakeOff);
        if (withAlert) _alertsShow.Fire(canTakeOff ? "Need.Fly.ForFlight" : "Lever.NotYet");
        return false;
    }
    const bool isOpen = !BlockMechanicsService::IsBlocked(EMechanic::ManualRaftFly);
    if (withAlert && !isOpen) _alertsShow.Fire("Lever.NotYet");
    return isOpen && IsReady(withAlert);
}

bool FlyStartWithTakeoffSwitcherCondition::IsEnabled(bool withAlert) {
    const bool canTakeOff = FlyManager::IsFly() || !_flyButtonManager.IsBlocked();
    if (!canTakeOff && withAlert) Show();
    return canTakeOff && IsReady(withAlert) &&
           !BlockMechanicsService::IsBlocked(EMechanic::RaftTakeOff | EMechanic::ManualRaftFly);
}

// --- The wheel ---

bool RepairableSteeringWheelSwitcherCondition::IsEnabled(bool) { return _locks.IsDone(POINT, RECIPE); }

}  // namespace world

SERVICE(world::BurnerSwitcherCondition)
SERVICE(world::EnergyUpSwitcherCondition)
SERVICE(world::FlyStartSwitcherCondition)
SERVICE(world::FlyStartWithTakeoffSwitcherCondition)
SERVICE(world::RepairableSteeringWheelSwitcherCondition)
