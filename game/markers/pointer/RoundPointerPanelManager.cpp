#include "game/markers/pointer/RoundPointerPanelManager.h"

#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/Movement.h"
#include "game/actions/places/PointOnLayer.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/quests/points/ShowFlash.h"
#include "game/world/flight/FlyView.h"

#include <algorithm>
#include <cmath>

namespace markers {

using engine::Vector3;

// --- What is seen ---

void RoundPointerPanelView::Awake() {
    SetAngle(0);
    _pointer->Object().SetActive(false);
}
void RoundPointerPanelView::Show(bool on) {
    if (std::exchange(_isShow, on) == on) return;
    constexpr float widest = 2.5f;
    _pointer->Object().SetActive(on);
    _distanceText->Object().SetActive(on);
    _showFlash->SetScaling(on, widest);
}
void RoundPointerPanelView::SetAngle(float degrees) {
    constexpr float inwards = 58;
    const float down = -std::cos(degrees * engine::ToRadians);
    const float radius = down > 0 ? std::min(_radius, _lowest / down) : _radius;
    _pointer->SetLocalEulerAngles({0, 0, degrees});
    _arrow->SetAnchoredPosition({0, radius});
    _showFlash->SetAngle(degrees, radius - inwards);
}
void RoundPointerPanelView::SetDistance(int metres) {
    _distanceText->SetText(_localization->GetText("Interface.Metres", metres));
}

// --- Where it points ---

RoundPointerPanelManager::RoundPointerPanelManager(RoundPointerPanelView* view, actions::Movement& player,
                                                   world::FlyView& raft, InteractivePointFocusValidation& points,
                                                   RoundPointerShow& show, RoundPointerHide& hide)
    : Extends(view), _movement(&player), _flyView(&raft), _points(points) {
    show.Listen(this, [this](engine::SceneObject& target) { _currentGo = &target; });
    hide.Listen(this, [this] {
        _currentGo = nullptr;
        if (_view) _view->Show(false);  // at once: the mark itself tells the distance now
    });
}

void RoundPointerPanelManager::Attach(engine::Transform& parent) {
    AbstractPanelManager::Attach(parent);
    if (_view) _view->GetTransform().SetFirstSibling();  // below all words
}

// On the picture: to where the thing lies under a button, or will come into view. What is behind him is below.
static float AngleOf(Vector3 place, const engine::Camera& eyes) {
    const Vector3 seen = eyes.View().Point(place);
    return std::atan2(-seen.x, seen.y + std::min(seen.z, 0.f)) / engine::ToRadians;
}

void RoundPointerPanelManager::Tick() {
    constexpr float there = 0.8f;  // metres
    if (!_view || !_movement || !_flyView) return;
    if (!_currentGo) return _view->Show(false);
    const Vector3 place = _currentGo->GetTransform().Position();
    const auto* eyes = engine::Camera::Main(_view->GetWorld());  // none at the helm, from where he looks over the bow
    const Vector3 way = place - (eyes ? _movement->Position() : _flyView->Position());
    const float distance = way.Length();
    _view->Show(distance > there && !_points.Open());
    const Vector3 ahead = _flyView->Ahead();
    _view->SetAngle(eyes ? AngleOf(place, *eyes)
                         : -actions::Geometry::GetAngleBetweenVectors({ahead.x, 0, ahead.z}, {way.x, 0, way.z}));
    _view->SetDistance(engine::RoundToInt(distance));
}

}  // namespace markers

COMPONENT(markers::RoundPointerPanelView)
SERVICE(markers::RoundPointerPanelManager)
