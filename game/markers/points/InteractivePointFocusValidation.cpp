#include "game/markers/points/InteractivePointFocusValidation.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/building/interaction/BuildingInteractionSettings.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/markers/scene/IClick.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"

#include <algorithm>
#include <cmath>

namespace markers {

static constexpr float reach = 3;

bool InteractivePointFocusValidation::CanFocus(const InteractivePointComponent& point) const {
    if (_aimed) return _aimed.Get() == &point;
    return !_closest || _closest.Get() == &point || point.SqrDistanceToPlayer() < _closest->SqrDistanceToPlayer();
}

// A lever or station that he looks at does what it is there for, unless the card is its own. A remark isn't read over a
// station that he stands before, either: he would think that he opens what it names. Nor does it hang before whom he
// can talk to.
bool InteractivePointFocusValidation::IsOtherBefore(const InteractivePointComponent& point) const {
    constexpr float talk = 7;
    if (point.IsRemark() && _caster.CastParent<IClick>(talk, {"Marker"})) return true;
    const engine::Hit lever = _caster.CastHit(reach, {"Switcher"});
    const engine::SceneObject* used = Station(lever ? lever.Distance : INFINITY);
    if (!used && lever) used = lever.Object();
    if (!used && point.IsRemark()) used = _before.Station();
    return used && (!point.Target() || used != &point.Target()->Object());
}
// That he looks at, from where it can be used, before anything so far away.
const engine::SceneObject* InteractivePointFocusValidation::Station(float before) const {
    constexpr building::EBuildingType station = building::EBuildingType::Station;
    const auto* settings = _settings.TryGet(station);
    const engine::Hit hit =
        _caster.CastHit(std::min(before, settings ? settings->Distance : reach), {"BuildingInteraction"});
    const auto* seen = hit ? hit.Object()->GetAbove<building::IUiBuildingComponent>() : nullptr;
    return seen && seen->Type() == station ? hit.Object() : nullptr;
}

bool InteractivePointFocusValidation::IsReading() const { return _closest || (_aimed && _aimed->IsTeaser()); }
bool InteractivePointFocusValidation::IsAddressed() const { return _story && _story->IsSpeaking(); }
bool InteractivePointFocusValidation::IsThingBefore() const {
    static const engine::Layers things{"Switcher",  "Station",       "BuildingInteraction",
                                       "WorldDoor", "DropContainer", "Marker"};
    return !!_caster.CastHit(reach, things);
}
// A thing within reach comes before the card of a point far behind it, and so does the chest over which he looks.
InteractivePointComponent* InteractivePointFocusValidation::OnHud() const {
    InteractivePointComponent* point = _aimed ? _aimed.Get() : _closest.Get();
    if (!point || !point->IsHudShow()) return nullptr;
    const bool isFar = point->SqrDistanceToPlayer() > 4 * reach * reach;
    return isFar && (IsThingBefore() || _before.Station()) ? nullptr : point;
}

InteractivePointComponent* InteractivePointFocusValidation::Open() const {
    if (_aimed && _aimed->IsTeaser()) return _aimed.Get();
    InteractivePointComponent* onHud = OnHud();
    return onHud ? onHud : _closest.Get();
}

static void Mark(engine::Ref<InteractivePointComponent>& place, InteractivePointComponent& point, bool on) {
    if (on)
        place = &point;
    else if (place.Get() == &point)
        place = nullptr;
}
void InteractivePointFocusValidation::SetClosest(InteractivePointComponent& point, bool isClosest) {
    Mark(_closest, point, isClosest);
}
void InteractivePointFocusValidation::SetAim(InteractivePointComponent& point, bool isAim) {
    Mark(_aimed, point, isAim);
}

}  // namespace markers

SERVICE(markers::InteractivePointFocusValidation)
