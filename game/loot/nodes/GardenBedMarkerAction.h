#pragma once
#include "engine/container/Container.h"
#include "engine/container/Requests.h"

namespace actions {
struct IActivityWithCheckItem;
class Movement;
class PickUtil;
}  // namespace actions
namespace app {
struct AutoMoveToPosition;
struct PlayerLookAtWithEndCallback;
}  // namespace app
namespace engine {
class SceneObject;
}

namespace loot {

class ResDrop;

struct GardenBedMarkerActionNeeds {
    using FromContainer = void;
    engine::Lazy<engine::All<actions::IActivityWithCheckItem>> _activities;
    actions::PickUtil& _pickUtil;
    actions::Movement& _movement;
    app::AutoMoveToPosition& _autoMove;
    app::PlayerLookAtWithEndCallback& _lookAt;
    ResDrop& _resDrop;
};

// A tap on a node: the player walks there and works on it with what it takes.
class GardenBedMarkerAction final : public engine::Implements<>, GardenBedMarkerActionNeeds {
public:
    explicit GardenBedMarkerAction(GardenBedMarkerActionNeeds needs) : GardenBedMarkerActionNeeds(needs) {}
    bool Action(engine::SceneObject* node);  // whether that used the tap

private:
    void WalkTo(const engine::SceneObject& node, actions::IActivityWithCheckItem& activity);
    static void Act(actions::IActivityWithCheckItem& activity);
};

}  // namespace loot
