#include "game/actions/gathering/SemiAutoPickUp.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/worldmap/map/IPickablePool.h"

#include <algorithm>
#include <utility>

namespace actions {

SemiAutoPickUp::SemiAutoPickUp(SemiAutoPickUpNeeds needs) : SemiAutoPickUpNeeds(needs) {
    _aStarMove = {.PickSqrDistance = 10,
                  .OnComplete = {this, &SemiAutoPickUp::OnArrival},
                  .OnFail = {this, [this] { _beyond.push_back(_resComponentMarker), _hasFailed = true; }},
                  .OnCancel = {this, &SemiAutoPickUp::OnCancel}};
    _arms.OnRoutineEndFallBack().Listen(this, [this] {
        constexpr double another = 0.6;  // seconds in which he may want one more
        if (!std::exchange(_isTaking, false)) return;
        _isUse = false;
        _lookBack = _later.In(this, another, &SemiAutoPickUp::LookBack);
    });
    // Who is led to another thing walks where he looks.
    _autoMove.Listen(this, [this](auto&&...) { _lookBack.Cancel(), _lookedTo.reset(); });
}

bool SemiAutoPickUp::Check() {
    constexpr float elsewhere = 3;
    if (_pickablePool.AvailableResourcesAmount() == 0) return false;
    if (!IsUse() && Distance(_triedFrom, _movement.Position()) > elsewhere) _beyond.clear();
    return !Near().empty();
}

std::vector<loot::ResComponentMarker*> SemiAutoPickUp::Near() const {
    std::vector<loot::ResComponentMarker*> nodes = _pickablePool.GetResources();
    std::erase_if(nodes, [this](auto* each) { return std::ranges::find(_beyond, each) != _beyond.end(); });
    return nodes;
}

bool SemiAutoPickUp::GoesOn() const {
    constexpr float slowest = 1;  // metres a second: else he walks off
    return _resComponentMarker && _resComponentMarker->BlowCount > 0 && _movement.Velocity().xz().Length() < slowest;
}
bool SemiAutoPickUp::Act(items::Cell*) { return !IsUse() && Fetch(); }

bool SemiAutoPickUp::Fetch() {
    std::vector<loot::ResComponentMarker*> nodes = Near();
    if (std::erase_if(nodes, [this](auto* each) { return !_pickUtil.HasRoomFor(*each); }) && nodes.empty())
        return _alertsShow.Fire("InventoryFull"), true;
    const auto nearest = std::ranges::min_element(nodes, {}, [this](const loot::ResComponentMarker* each) {
        return (each->GetTransform().Position() - _movement.Position()).SqrLength();
    });
    if (nearest == nodes.end() || !(*nearest)->Tools.empty()) return false;
    _resComponentMarker = *nearest;
    _aStarMove.TargetPos = (*nearest)->GetTransform().Position();
    _isUse = true;
    _triedFrom = _movement.Position();
    _lookBack.Cancel();
    if (!_lookedTo) _lookedTo = _movement.CameraForward();
    _playerAStarMoveSignal.Fire(_aStarMove);
    return true;
}

void SemiAutoPickUp::OnCancel() {
    _isUse = _isTaking;
    if (_isTaking) return;
    const bool hasFailed = std::exchange(_hasFailed, false);
    if (hasFailed && Fetch()) return;
    if (hasFailed) _alertsShow.Fire("UnreachableDestination");
    _lookedTo.reset();
}

void SemiAutoPickUp::OnArrival() {
    _lookAt.Fire(_aStarMove.TargetPos + engine::Vector3::Up(), 0.5f);
    _isTaking = _arms.ShowPickUpAction({this, &SemiAutoPickUp::Take});
}
void SemiAutoPickUp::Take() {
    if (_resComponentMarker) _pickUtil.AddItem(*_resComponentMarker, 1);
}
// Unless he has looked elsewhere meanwhile.
void SemiAutoPickUp::LookBack() {
    constexpr float sameWay = 5, seconds = 0.7f;
    const engine::Vector3 before = *std::exchange(_lookedTo, {}), eyes = _movement.CameraPosition();
    if (engine::Angle(_movement.CameraForward(), _aStarMove.TargetPos + engine::Vector3::Up() - eyes) < sameWay)
        _lookAt.Fire(eyes + before, seconds);
}

}  // namespace actions

SERVICE(actions::SemiAutoPickUp)
