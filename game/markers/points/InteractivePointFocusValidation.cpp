#include "game/markers/points/InteractivePointFocusValidation.h"

#include "engine/container/Service.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/markers/points/InteractivePointComponent.h"

namespace markers {

bool InteractivePointFocusValidation::CanFocus(const InteractivePointComponent& point) const {
    if (_aimed) return _aimed.Get() == &point;
    return !_closest || _closest.Get() == &point || point.SqrDistanceToPlayer() < _closest->SqrDistanceToPlayer();
}

bool InteractivePointFocusValidation::IsReading() const { return _closest || (_aimed && _aimed->IsTeaser()); }
InteractivePointComponent* InteractivePointFocusValidation::OnHud() const {
    if (building::ReplaceSignals::IsReplace) return nullptr;  // he looks for a place for a piece
    if (_aimed) return _aimed->IsHudShow() ? _aimed.Get() : nullptr;
    return _closest && _closest->IsHudShow() ? _closest.Get() : nullptr;
}

InteractivePointComponent* InteractivePointFocusValidation::Open() const {
    if (_aimed && _aimed->IsTeaser()) return _aimed.Get();
    return OnHud() ? OnHud() : _closest.Get();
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
