#include "game/chains/hud/ScreenHintManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hud/ScreenHintView.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/recall/RecallManager.h"

#include <cmath>

namespace chains {
namespace {

constexpr double SecondsToRead = 2.5, SecondsToLearn = 0.5;

}  // namespace

ScreenHintManager::ScreenHintManager(ScreenHintView* view, ScreenHintManagerNeeds needs)
    : ScreenHintManagerNeeds(needs), _view(view) {
    _show.Listen(this, &ScreenHintManager::OnShow);
    _hide.Listen(this, &ScreenHintManager::OnHide);
    _openWindow.Listen(this, [this](const std::string& name, bool isOpen) {
        if (name == "UsefulHint") _isCovered = isOpen;  // it stands in the same place for a moment
    });
    _localization.Listen({this, [this] {
                              if (_isShown) Write();
                          }});
    OnHide();
}

void ScreenHintManager::OnShow(const ScreenHintOpenValue& value) {
    _value = value;
    _isShown = true;
    _isMoving = false;
    _seen = _moved = 0;
    _pose = GetPose();
    Write();
}
void ScreenHintManager::Write() {
    _isInPlace = IsInPlace();
    const std::string key = _isInPlace ? _value.TextLocalizationKey : "Chain.To" + _value.Place;
    if (_view) _view->Show(_value.HintAnchorUid, key.empty() ? "" : _localization.Get(key));
}
bool ScreenHintManager::IsInPlace() const {
    return _value.Place.empty() || (_value.Place == "Ground") == world::RecallManager::OnSurface;
}
bool ScreenHintManager::HasButton() const {
    const engine::SceneObject* button = _controls.Object().Child(_value.GraphicUid);
    return !button || button->ActiveInScene();
}
void ScreenHintManager::OnHide() {
    _isShown = false;
    _value = {};
    if (_view) _view->Hide();
}

ScreenHintManager::Pose ScreenHintManager::GetPose() const {
    const engine::Transform& body = _body.GetTransform();
    return {body.LocalPosition(), body.LocalRotation() * engine::Vector3::Forward(), _movement.Pitch()};
}
bool ScreenHintManager::HasMoved(const Pose& before, const Pose& now) const {
    if (_value.GraphicUid == "Look")
        return (now.Ahead - before.Ahead).Length() > 0.002f || std::abs(now.Pitch - before.Pitch) > 0.1f;
    const engine::Vector3 step = now.Position - before.Position;
    return _value.GraphicUid == "Move" && std::hypot(step.x, step.z) > 0.005f;
}

void ScreenHintManager::LateTick() {
    if (!_view) return;
    const bool isInTheWay = _isCovered || (_points.OnHud() && _value.HintAnchorUid == "Near");
    const bool isSeen = _isShown && !isInTheWay && _windows.OpenWindows() <= 1;
    _view->Object().SetActive(isSeen);
    if (!isSeen) return;
    if (_isInPlace != IsInPlace()) Write();
    if (_value.GraphicUid.empty()) return;
    _view->ShowGraphic(_isInPlace && HasButton() ? _value.GraphicUid : "");
    const Pose now = GetPose();
    const bool isMoving = HasMoved(std::exchange(_pose, now), now);
    if (std::exchange(_isMoving, isMoving) != isMoving) _view->Dim(isMoving);
    _seen += _clock.Delta();
    if (isMoving) _moved += _clock.Delta();
    if (_seen >= SecondsToRead && _moved >= SecondsToLearn)
        _statisticsAdd.Fire(_value.GraphicUid == "Look" ? "movedCamera" : "movedPlayer", 1);
}

}  // namespace chains

SERVICE(chains::ScreenHintManager)
