#include "game/worldmap/base/EnterPlaceActivity.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/loot/treasures/TreasuresMainWindowManager.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

#include <utility>

namespace worldmap {

using Places = BaseBuildingEnterPlacesManager;

bool EnterPlaceActivity::Check() {
    constexpr float far = 6;
    const auto* seen = _caster.Cast<BaseBuildingMarker>(Reach, {"BaseBuilding"});
    const bool looks = seen;
    if (!seen) seen = _caster.Around<BaseBuildingMarker>({"BaseBuilding"});
    for (const std::string& uid : {seen ? seen->Uid : std::string(), _places.CurrentEnterPlace()}) {
        const BaseBuildingEnterPlaceState offers =
            Places::IsSanctuary(uid) ? BaseBuildingEnterPlaceState::WorkNow : _checker.GetCurrentState(uid);
        if (offers == BaseBuildingEnterPlaceState::NoInteraction) continue;
        // He merely stands there, and means what glows before him or what he goes to, or has gone on.
        if (!looks && (IsBehind(uid) || _before.Thing(true) || _caster.CastHit(far, {"ResOnIsland", "DropContainer"})))
            return false;
        const bool isOther = std::exchange(_building, uid) != uid;
        if (std::exchange(_offers, offers) != offers || isOther) _specialRefresh.Fire();  // it has another word
        return true;
    }
    return false;
}
bool EnterPlaceActivity::IsBehind(const std::string& uid) const {
    constexpr float amid = 0.5f;  // who has run right into a ruin may want it
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    for (const engine::Collider* each :
         _physics.Overlap(engine::Probe::Sphere(place, Reach), {.Mask = {"BaseBuilding"}}))
        if (const auto* marker = each->Object().Get<BaseBuildingMarker>(); marker && marker->Uid == uid)
            return engine::Dot(each->Bounds().Center - place, forward) < -amid;
    return false;
}
// In a ruin nobody sees anything to use, nor what it was. What stands has its name: he may be in it, and look at bare
// sand.
std::string EnterPlaceActivity::ActionTextForAim() const {
    if (_offers == BaseBuildingEnterPlaceState::CanRepair) return "Act.Mend." + _building;
    if (_offers == BaseBuildingEnterPlaceState::Trash) return "Act.Clear";
    return Places::IsSanctuary(_building) ? "Act.Use" : _building + ".Name";
}
bool EnterPlaceActivity::Act(items::Cell*) { return OpenBuilding(_building); }

bool EnterPlaceActivity::OpenBuilding(const std::string& uid) {
    const auto open = [this, uid] { _buildings.OpenBuilding(uid, _checker.GetCurrentState(uid)); };
    if (Places::IsSanctuary(uid)) return _sanctuary->LookIn(), true;
    if (uid.starts_with("Trash")) return _arms->ShowPickUpAction({this, open});  // unless his hands are full already
    open();
    return true;
}

}  // namespace worldmap

SERVICE(worldmap::EnterPlaceActivity)
