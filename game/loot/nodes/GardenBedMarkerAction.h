#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"

namespace actions {
class HelperRaycast;
struct IActivityWithCheckItem;
class Movement;
class PickUtil;
class Wishes;
}  // namespace actions
namespace app {
struct AutoMoveToPosition;
struct PlayerLookAtWithEndCallback;
struct PlayerStopLookAt;
}  // namespace app
namespace engine {
class SceneObject;
}
namespace items {
enum class ThingUse;
}

namespace loot {

class ResDrop;

struct GardenBedMarkerActionNeeds {
    using FromContainer = void;
    engine::Lazy<engine::All<actions::IActivityWithCheckItem>> _activities;
    actions::PickUtil& _pickUtil;
    actions::Movement& _movement;
    actions::HelperRaycast& _helperRaycast;
    app::AutoMoveToPosition& _autoMove;
    app::PlayerLookAtWithEndCallback& _lookAt;
    app::PlayerStopLookAt& _stopLookAt;
    ResDrop& _resDrop;
    actions::Wishes& _wishes;
};

// A tap on a node: the player walks there and works on it with what it takes.
class GardenBedMarkerAction final : public engine::Implements<>, GardenBedMarkerActionNeeds {
public:
    explicit GardenBedMarkerAction(GardenBedMarkerActionNeeds needs) : GardenBedMarkerActionNeeds(needs) {}
    bool Action(engine::SceneObject* node);  // whether that used the tap

private:
    void WalkTo(const engine::SceneObject& node, items::ThingUse tool, engine::Callback<> work);
};

}  // namespace loot
