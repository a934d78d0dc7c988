#include "game/actions/body/ManAttacher.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"

namespace actions {

void ManAttacher::Inject(world::FlyView& flyView, app::PlayerOutRaft& playerOutRaft,
                         IFallInsuranceSystem& fallInsurance) {
    _flyView = &flyView;
    _fallInsuranceSystem = &fallInsurance;
    playerOutRaft.Listen(this, [this](bool out) {
        _isPlayerOutRaft = out;
        if (IsManDown()) ManDetach();
    });
}

void ManAttacher::Update() {
    const double now = GetWorld().GetClock().Real();
    if (now < _nextCheck) return;
    _nextCheck = now + 1;
    if (IsManDown()) ManDetach();
    // _isPlayerOutRaft comes a moment after he has gone down: until then a sleeping raft would take him along.
    if (!_isPlayerOutRaft && _flyView->Object().ActiveInScene()) AttachMan();
}

// A raft that climbs or sinks would drag a player who has stepped off it through the ground.
bool ManAttacher::IsManDown() const {
    const bool isBelow = GetTransform().LocalPosition().y < 0 && world::FlyManager::IsFly();
    return _isPlayerOutRaft && IsAttached() && (isBelow || _flyView->DirectionY() != 0) &&
           !_fallInsuranceSystem->IsInsured() && !_fallInsuranceSystem->IsReturning();
}
bool ManAttacher::IsAttached() const { return GetTransform().Parent() == &_flyView->GetTransform(); }
void ManAttacher::ManDetach() { GetTransform().SetParent(nullptr); }
void ManAttacher::AttachMan() {
    if (!GetTransform().Parent()) GetTransform().SetParent(&_flyView->GetTransform());
}

}  // namespace actions

COMPONENT(actions::ManAttacher)
