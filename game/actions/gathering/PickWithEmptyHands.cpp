#include "game/actions/gathering/PickWithEmptyHands.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/items/table/Item.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"
#include "game/quests/treasures/TreasurePickSignals.h"

namespace actions {

PickWithEmptyHands::PickWithEmptyHands(PickWithEmptyHandsNeeds needs) : PickWithEmptyHandsNeeds(needs) {
    constexpr float reach = PickUtil::MIN_DISTANCE_TO_PICK;
    _autoMoveValue = {.MinSqrDistance = reach,
                      .TurningTime = _pickUtil.GetTimeToMoveOutRaft(reach),
                      .OnComplete = {this, &PickWithEmptyHands::ShowPickUp},
                      .OnCancel = {this, &PickWithEmptyHands::ReachOut}};
    _arms.OnRoutineEndFallBack().Listen(this, &PickWithEmptyHands::Disable);
}

items::ThingUse PickWithEmptyHands::ItemForPick() const { return items::ThingUse::None; }
// Of the activities that take from nodes this one is asked first, so it also tells treasures that he looks at them.
bool PickWithEmptyHands::Check() {
    if (IsUse()) return true;
    loot::AbstractResComponentMarker* seen = _helperRaycast.GetResComponent();
    if (_treasurePickSignals) _treasurePickSignals->CheckAndFire(seen);
    if (!_helperRaycast.IsItemContains(ItemForPick())) return false;
    _node = seen;
    return true;
}

bool PickWithEmptyHands::Mean(engine::SceneObject& thing) {
    auto* node = thing.GetAbove<loot::AbstractResComponentMarker>();
    if (!node || !node->Tools.empty()) return false;
    if (!IsUse()) _node = node;
    return true;
}

bool PickWithEmptyHands::IsForFist() const {
    constexpr float aStep = 2 * PickUtil::MIN_DISTANCE_TO_PICK;
    return _node && engine::Distance(_node->GetTransform().Position(), _movement.Position()) < aStep;
}
bool PickWithEmptyHands::Act(items::Cell*) {
    constexpr float slowest = 1;  // metres a second
    const auto* body = _node && !IsUse() ? _node->Object().GetBelow<engine::Collider>() : nullptr;
    if (!body || !body->Running()) return false;  // what is spent has none
    _isUse = true;
    engine::Vector3& place = _autoMoveValue.Position = _node->GetTransform().Position();
    const bool isComing = _movement.Velocity().xz().Length() > slowest;
    if (isComing || engine::Distance(place, _movement.Position()) <= PickUtil::MIN_DISTANCE_TO_PICK) {
        ShowPickUp();
    } else {
        place = _movement.Level(place);  // he sees it already
        _autoMove.Fire(_autoMoveValue);
    }
    return IsUse();
}
// The hands end what they did before, and tell so: only then is he at it.
void PickWithEmptyHands::ShowPickUp() { _isUse = _arms.ShowPickUpAction({this, &PickWithEmptyHands::Pick}); }
// On his way there he already looks or steps elsewhere: he takes it in passing, as whoever comes walking does.
void PickWithEmptyHands::ReachOut() { IsInReach() ? ShowPickUp() : Disable(); }
// All that he has seen from where a railing holds him.
bool PickWithEmptyHands::IsInReach() const {
    constexpr float half = 1, reach = HelperRaycast::RAYCAST_DISTANCE + half;  // he looks at a plant's edge
    return _node && engine::Distance(_node->GetTransform().Position(), _movement.Position()) < reach;
}
// He may have looked on meanwhile, or walked past it.
void PickWithEmptyHands::Pick() {
    if (IsInReach()) _pickUtil.AddItem(*_node, 1);
    _isUse = false, _node = nullptr;
    _helperRaycast.RayCast();  // what is spent isn't there any more
}

}  // namespace actions

SERVICE(actions::PickWithEmptyHands)
