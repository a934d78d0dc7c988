#include "game/actions/gathering/SemiAutoPickUp.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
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
        if (std::exchange(_isTaking, false)) _isUse = false;
    });
    _resHit.Listen(this, [this](loot::AbstractResComponentMarker& thing, int) { _kind = thing.Uid; });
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

bool SemiAutoPickUp::HasRoom() const {
    return std::ranges::any_of(Near(), [this](const auto* each) { return _pickUtil.HasRoomFor(*each); });
}
// More of the heap that he has begun, then the others of its kind for which he takes no step.
loot::ResComponentMarker* SemiAutoPickUp::Next() const {
    constexpr float slowest = 1;  // metres a second: else he walks off
    if (_movement.Velocity().xz().Length() > slowest) return nullptr;
    std::vector<loot::ResComponentMarker*> nodes = Near();
    const auto away = [this](const loot::ResComponentMarker* each) {
        const engine::Vector3 way = each->GetTransform().Position() - _movement.Position();
        return each == _resComponentMarker.Get() ? 0 : way.xz().SqrLength();
    };
    std::erase_if(nodes, [&](const auto* each) {
        return each->BlowCount < 1 || each->Uid != _kind || away(each) > _aStarMove.PickSqrDistance;
    });
    const auto nearest = std::ranges::min_element(nodes, {}, away);
    return nearest == nodes.end() ? nullptr : *nearest;
}
void SemiAutoPickUp::GoOn() {
    loot::ResComponentMarker* next = Next();
    if (_pickUtil.HasRoomFor(*next)) return Fetch(*next);
    _alertsShow.Fire("InventoryFull");
    _resComponentMarker = nullptr, _kind.clear();  // once is enough
}
bool SemiAutoPickUp::Act(items::Cell*) { return !IsUse() && Fetch(); }

bool SemiAutoPickUp::Fetch() {
    std::vector<loot::ResComponentMarker*> nodes = Near();
    if (std::erase_if(nodes, [this](auto* each) { return !_pickUtil.HasRoomFor(*each); }) && nodes.empty()) {
        const bool wantsAWay =
            std::ranges::any_of(_beyond, [this](const auto& each) { return each && _pickUtil.HasRoomFor(*each); });
        return _alertsShow.Fire(wantsAWay ? "UnreachableDestination" : "InventoryFull"), true;
    }
    const auto nearest = std::ranges::min_element(nodes, {}, [this](const loot::ResComponentMarker* each) {
        return (each->GetTransform().Position() - _movement.Position()).SqrLength();
    });
    if (nearest == nodes.end() || !(*nearest)->Tools.empty()) return false;
    return Fetch(**nearest), true;
}
void SemiAutoPickUp::Fetch(loot::ResComponentMarker& node) {
    _resComponentMarker = &node;
    _aStarMove.TargetPos = node.GetTransform().Position();
    _isUse = true;
    _triedFrom = _movement.Position();
    _playerAStarMoveSignal.Fire(_aStarMove);
}

void SemiAutoPickUp::OnCancel() {
    _isUse = _isTaking;
    if (_isTaking) return;
    if (std::exchange(_hasFailed, false) && !Fetch()) _alertsShow.Fire("UnreachableDestination");
}

void SemiAutoPickUp::OnArrival() { _isTaking = _arms.ShowPickUpAction({this, &SemiAutoPickUp::Take}); }
void SemiAutoPickUp::Take() {
    if (_resComponentMarker) _pickUtil.AddItem(*_resComponentMarker, 1);
}

}  // namespace actions

SERVICE(actions::SemiAutoPickUp)
