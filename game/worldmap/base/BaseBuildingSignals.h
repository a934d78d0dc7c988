#pragma once
// Signals of the yard's buildings and of the places before them.

#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

#include <string>

namespace worldmap {

// What a building offers to who stands before it. Its place shows it by its colour.
ENUM(BaseBuildingEnterPlaceState, NoInteraction, CanRepair, CanUpgrade, Downtime, WorkNow, CanTakeReadyThing, Trash)

// The player steps on a place, and off it. The sanctuary's places are "Sanctuary.Enter" and "Sanctuary.Take".
struct BaseBuildingEnterPlaceActivate : engine::Signal<std::string /*place*/, BaseBuildingEnterPlaceState> {};
struct BaseBuildingEnterPlaceDeactivate : engine::Signal<> {};
struct NeedRefreshEnterPlace
    : engine::Signal<std::string /*building*/, bool /*its level is another, or a window closed*/> {};

struct NeedRefreshBaseBuildingsState : engine::Signal<> {};     // all of them look as they are saved
struct AddLevelBaseBuilding : engine::Signal<std::string> {};   // one level more, with its show
struct RestoreBaseBuilding : engine::Signal<std::string> {};    // what was removed is a ruin again
struct OpenStationInBuilding : engine::Signal<std::string> {};  // "static.building." and the building's uid

struct LocationSelectNow : engine::Signal<std::string> {};  // in the watchtower's list; empty: back to what improves it

}  // namespace worldmap
