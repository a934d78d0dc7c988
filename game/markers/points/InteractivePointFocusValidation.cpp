#include "game/markers/points/InteractivePointFocusValidation.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractiveTarget.h"

namespace markers {

static constexpr float reach = 3;

bool InteractivePointFocusValidation::CanFocus(const InteractivePointComponent& point) const {
    if (_aimed) return _aimed.Get() == &point;
    return !_closest || _closest.Get() == &point || point.SqrDistanceToPlayer() < _closest->SqrDistanceToPlayer();
}

// A lever does what it is there for, unless the card is its own.
bool InteractivePointFocusValidation::IsLeverBefore(const InteractivePointComponent& point) const {
    const engine::Hit lever = _caster.CastHit(reach, {"Switcher"});
    return lever && (!point.Target() || lever.Object() != &point.Target()->Object());
}

bool InteractivePointFocusValidation::IsReading() const { return _closest || (_aimed && _aimed->IsTeaser()); }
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
    return isFar && (IsThingBefore() || _before.Station().Thing) ? nullptr : point;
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
