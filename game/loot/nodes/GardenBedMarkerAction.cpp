#include "game/loot/nodes/GardenBedMarkerAction.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/actions/hud/Wishes.h"
#include "game/items/table/Item.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"
#include "game/loot/nodes/MarkerIconName.h"
#include "game/loot/nodes/ResDrop.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"

namespace loot {
namespace {

items::ThingUse ToolFor(MarkerIconNameType type) {
    switch (type) {
        case MarkerIconNameType::Axe:
            return items::ThingUse::Axe;
        case MarkerIconNameType::PickAxe:
            return items::ThingUse::PickAxe;
        default:
            return items::ThingUse::None;
    }
}

}  // namespace

bool GardenBedMarkerAction::Action(engine::SceneObject* node) {
    if (!node) return false;
    const auto* sign = node->GetAbove<MarkerIconName>();
    auto* marker = node->GetAbove<AbstractResComponentMarker>();
    if (!sign) return marker && _resDrop.TakeRarity(*marker);
    const bool canWalk =
        world::RecallManager::OnSurface || *world::MapLocationManager::CurrentLocation == "AirshipEncounter";
    const bool looksThere = _helperRaycast.GetResComponentWithRayCast() == marker;
    for (actions::IActivityWithCheckItem* activity : *_activities) {
        if (activity->ItemForPick() != ToolFor(sign->Type())) continue;
        const engine::Callback<> work(this, [this, activity, tapped = engine::Ref<AbstractResComponentMarker>(marker)] {
            _wishes.Add(actions::Wishes::Control::Interaction, [activity, tapped] {
                if (!tapped) return true;  // it is gone
                activity->CheckItem();
                activity->Mean(tapped->Object());
                return activity->Act(nullptr);
            });
        });
        if (activity->Check() && (looksThere || !canWalk))
            work();
        else if (canWalk)
            WalkTo(sign->Object(), activity->ItemForPick(), work);
        return true;
    }
    return false;
}

void GardenBedMarkerAction::WalkTo(const engine::SceneObject& node, items::ThingUse tool, engine::Callback<> work) {
    const bool isMining = tool == items::ThingUse::PickAxe, byHand = tool == items::ThingUse::None;
    app::AutoMoveValue walk{.Position = node.GetTransform().Position(),
                            .MinSqrDistance = actions::PickUtil::MIN_DISTANCE_TO_PICK};
    engine::Vector3 middle = walk.Position;
    if (const auto* solid = node.GetBelow<engine::Collider>()) {
        const engine::Bounds bounds = solid->Bounds();
        middle = bounds.Center;
        if (!byHand) {
            walk.Position = {middle.x, _movement.Position().y, middle.z};
            if (isMining) walk.MinSqrDistance = 0.35f;
            walk.MinSqrDistance += std::max(bounds.Size.x, bounds.Size.z) / 2;
        }
    }
    if (byHand) walk.Position = _movement.Level(walk.Position);
    walk.TurningTime = _pickUtil.GetTimeToMoveOutRaft(walk.MinSqrDistance);
    walk.OnComplete = {this, [this, isMining, middle, work] {
                           _stopLookAt.Fire();  // the turn that led him there may still run
                           if (!isMining) return work();
                           // On his way he has looked over it: now he looks at it.
                           const float knees = _movement.Position().y - 0.75f;
                           _lookAt.Fire({middle.x, knees, middle.z}, 0.25f, work);
                       }};
    _autoMove.Fire(walk);
}

}  // namespace loot

SERVICE(loot::GardenBedMarkerAction)
