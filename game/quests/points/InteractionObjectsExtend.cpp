#include "game/quests/points/InteractionObjectsExtend.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/markers/scene/HudCover.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/worldmap/map/QuestMarkerSignals.h"

namespace quests {

InteractionObjectsExtend::InteractionObjectsExtend(InteractionObjectsExtendNeeds needs,
                                                   markers::RoundPointerFollow& follow,
                                                   markers::RoundPointerFollowWithClick& followWithClick,
                                                   markers::RoundPointerStopFollow& stopFollow)
    : InteractionObjectsExtendNeeds(needs) {
    follow.Listen(this, [this](engine::SceneObject& object, bool withMarker) { Follow(object, withMarker, {}); });
    followWithClick.Listen(this, [this](engine::SceneObject& object, const engine::Callback<>& onClick) {
        Follow(object, true, onClick);
    });
    stopFollow.Listen(this, &InteractionObjectsExtend::StopFollow);
}

void InteractionObjectsExtend::Follow(engine::SceneObject& object, bool withMarker, engine::Callback<> onClick) {
    constexpr float anyDistance = 1e7f;
    StopFollow();
    _followObject = &object;
    _isFollowing = true;
    if (withMarker)
        _markers.AddDot({.Root = &object,
                         .LayerPoint = object.GetTransform().Position(),
                         .OnClick = std::move(onClick),
                         .Distance = anyDistance},
                        false, 0, false);
    _added.Fire(object);
}
void InteractionObjectsExtend::StopFollow() {
    if (!std::exchange(_isFollowing, false)) return;
    if (_followObject) _markers.Delete(*_followObject);
    _followObject = nullptr;
    _isShowNow = false;
    _hide.Fire();
    _removed.Fire();
}

// As the mark itself does: else both would tell the distance for a moment.
void InteractionObjectsExtend::LateTick() {
    if (!_isFollowing) return;
    if (_followObject && !_followObject->Dying() && _followObject->Active())
        CheckScreen();
    else
        StopFollow();
}
void InteractionObjectsExtend::CheckScreen() {
    const engine::Camera* camera = _markers.CurrentCamera();
    if (!camera) return;
    const bool isHidden = _hud.Hides(_followObject->GetTransform().Position(), *camera);
    if (std::exchange(_isShowNow, isHidden) == isHidden) return;
    if (isHidden)
        _show.Fire(*_followObject);
    else
        _hide.Fire();
}

}  // namespace quests

SERVICE(quests::InteractionObjectsExtend)
