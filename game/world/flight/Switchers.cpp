#include "game/world/flight/Switchers.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/ISwitcherCondition.h"

namespace actions {

Switchers::Switchers(SwitchersNeeds needs) : SwitchersNeeds(std::move(needs)) {
    _flightInterfaceEnable.Listen(this, [this](bool on) { _isAtHelm = on; });
}

bool Switchers::Check() {
    if (_isAtHelm) return false;
    if (std::exchange(_looksNext, !_looksNext)) _found = CheckNow();
    return _found;
}
bool Switchers::CheckNow() {
    const bool isStation = _caster.CastParent<stations::UIStationComponent>(DISTANCE / 2, {"Station"});
    auto* seen = isStation ? nullptr : _caster.Cast<world::AbstractSwitcher>(DISTANCE, {"Switcher"});
    seen ? Select(*seen) : Deselect();
    return seen && !IsBroken(*seen);
}

std::string Switchers::ActionTextForAim() const {
    return _current && _current->Type == world::TypeSwitchers::FlightEnergyUp ? "Act.WindUp" : "Act.Use";
}

bool Switchers::Act(items::Cell*) {
    if (!_current) return false;
    if (!ConditionDone(_current->Type, true)) return true;
    const world::TypeSwitchers type = _current->Type;
    Deselect();
    if (auto* shower = _current->Object().GetBelow<world::AbstractSwitcherShower>()) shower->Show();
    _turnSwitcher.Fire(type);
    return true;
}
bool Switchers::ActWithCurrent(world::AbstractSwitcher& lever) {
    if (IsBroken(lever)) return false;
    Deselect();
    _current = &lever;
    return Act(nullptr);
}

bool Switchers::IsBroken(const world::AbstractSwitcher& lever) const {
    return lever.Type == world::TypeSwitchers::RepairableSteeringWheel && !ConditionDone(lever.Type);
}
bool Switchers::ConditionDone(world::TypeSwitchers type, bool withAlert) const {
    for (world::ISwitcherCondition* each : _conditions)
        if (each->Type() == type) return each->IsEnabled(withAlert);
    return true;
}

// Marks the lever under the crosshair. Quests are told each time that he finds a usable one, and looks away from it.
void Switchers::Select(world::AbstractSwitcher& seen) {
    const bool isOther = _current.Get() != &seen, isNew = isOther || _isAway, isUsable = ConditionDone(seen.Type);
    if (_current && isOther) _current->Select(false, true);
    _current = &seen;
    if (isOther) _specialRefresh.Fire();  // it may have another word
    seen.Select(true, isUsable);
    if (!isUsable || !isNew) return;
    Report(seen, ".enable");
    _isAway = false;
}
void Switchers::Deselect() {
    if (!_current) return;
    _current->Select(false, true);
    if (!std::exchange(_isAway, true)) Report(*_current, ".disable");
}
void Switchers::Report(const world::AbstractSwitcher& lever, const char* what) const {
    _statisticsAdd.Fire("switcher." + engine::ToText(lever.Type) + what, 1);
}

}  // namespace actions

SERVICE(actions::Switchers)
