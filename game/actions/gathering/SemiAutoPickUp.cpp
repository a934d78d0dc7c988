#include "game/actions/gathering/SemiAutoPickUp.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/worldmap/map/IPickablePool.h"

#include <algorithm>

namespace actions {

SemiAutoPickUp::SemiAutoPickUp(SemiAutoPickUpNeeds needs) : SemiAutoPickUpNeeds(needs) {
    _aStarMove = {.PickSqrDistance = 10,
                  .OnComplete = {this, &SemiAutoPickUp::OnArrival},
                  .OnFail = {this, [this] { _alertsShow.Fire("UnreachableDestination"); }},
                  .OnCancel = {this, [this] { _isUse = _isTaking; }}};
    _arms.OnRoutineEndFallBack().Listen(this, [this] {
        if (std::exchange(_isTaking, false)) _isUse = false;
    });
}

bool SemiAutoPickUp::Check() { return _pickablePool.AvailableResourcesAmount() > 0; }

void SemiAutoPickUp::Act(items::Cell*) {
    if (IsUse()) return;
    const std::vector<loot::ResComponentMarker*> nodes = _pickablePool.GetResources();
    const auto nearest = std::ranges::min_element(nodes, {}, [this](const loot::ResComponentMarker* each) {
        return (each->GetTransform().Position() - _movement.Position()).SqrLength();
    });
    if (nearest == nodes.end() || !(*nearest)->Tools.empty()) return;
    _resComponentMarker = *nearest;
    _aStarMove.TargetPos = (*nearest)->GetTransform().Position();
    _isUse = true;
    _playerAStarMoveSignal.Fire(_aStarMove);
}

void SemiAutoPickUp::OnArrival() {
    _lookAt.Fire(_aStarMove.TargetPos + engine::Vector3::Up(), 0.5f);
    _isTaking = _arms.ShowPickUpAction({this, &SemiAutoPickUp::Take});
}
void SemiAutoPickUp::Take() {
    if (_resComponentMarker) _pickUtil.AddItem(*_resComponentMarker, 1);
}

}  // namespace actions

SERVICE(actions::SemiAutoPickUp)
