#pragma once
#include "engine/container/Container.h"
#include "engine/scene/SceneObject.h"

namespace markers {
class HudCover;
class SceneMarkerSystem;
struct RoundPointerFollow;
struct RoundPointerFollowWithClick;
struct RoundPointerHide;
struct RoundPointerShow;
struct RoundPointerStopFollow;
}  // namespace markers
namespace worldmap {
struct AddedQuestMarker;
struct RemovedQuestMarker;
}  // namespace worldmap

namespace quests {

struct InteractionObjectsExtendNeeds {
    using FromContainer = void;
    markers::RoundPointerHide& _hide;
    markers::RoundPointerShow& _show;
    worldmap::AddedQuestMarker& _added;
    worldmap::RemovedQuestMarker& _removed;
    markers::SceneMarkerSystem& _markers;
    markers::HudCover& _hud;
};

// Marks the followed thing with a dot. While that is out of sight or under the HUD, an arrow around the crosshair tells
// where the thing is.
class InteractionObjectsExtend final : public engine::Implements<engine::ILateTickable>, InteractionObjectsExtendNeeds {
public:
    InteractionObjectsExtend(InteractionObjectsExtendNeeds needs, markers::RoundPointerFollow& follow,
                             markers::RoundPointerFollowWithClick& followWithClick,
                             markers::RoundPointerStopFollow& stopFollow);
    void LateTick() override;

private:
    void Follow(engine::SceneObject& object, bool withMarker, engine::Callback<> onClick);
    void StopFollow();
    void CheckScreen();
    engine::Ref<engine::SceneObject> _followObject;
    bool _isFollowing = false, _isShowNow = false;  // the arrow
};

}  // namespace quests
