#include "game/worldmap/menumap/MapCameraManager.h"

#include "engine/animation/TimelinePlayer.h"
#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/app/startup/Loading.h"
#include "game/app/startup/MyVideoPlayer.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/worldmap/menumap/LocationView.h"
#include "game/worldmap/menumap/MapSignals.h"

namespace worldmap {

void MapPanView::Move(engine::Vector3 delta, engine::Transform& dummy) const {
    dummy.Move(delta * _velocity);
    dummy.SetPosition(_colider->ClosestPoint(dummy.Position()));
}

void CameraPanel::Start() { GetTransform().SetFirstSibling(); }
void CameraPanel::Listen(engine::Callback<> zoomOut, engine::Callback<> home) {
    _zoomOutButton->Listen(std::move(zoomOut)), _homeButton->Listen(std::move(home));
    EnableScroll();
}
void CameraPanel::Unlisten() {
    _zoomOutButton->Unlisten(), _homeButton->Unlisten();
    DisableScroll();
}
void CameraPanel::EnableScroll() {
    if (_player)
        _panView->Listen({this, [this](float by) { _player->Pitch.Set(by); }},
                         {this, [this](float by) { _player->Yaw.Set(by); }});
}
void CameraPanel::DisableScroll() {
    _panView->StopMove();
    _panView->Unlisten();
}

MapCameraManager::MapCameraManager(CameraPanel* view, MapCameraManagerNeeds needs)
    : Extends(view), MapCameraManagerNeeds(needs) {
    _view->Init(_joys.Joys());
}
void MapCameraManager::SetStage(engine::Transform& dummy, engine::TimelinePlayer& close, engine::TimelinePlayer& far) {
    _dummy = &dummy, _close = &close, _far = &far;
}
void MapCameraManager::Listen() {
    _misclick.Listen(this, [this] {
        if (_zoomOutActive) _zoomOut.Fire();
    });
    _view->Listen({this, [this] { _zoomOut.Fire(); }}, {this, &MapCameraManager::StartGame});
}
void MapCameraManager::Unlisten() {
    _misclick.Unlisten(this);
    Extends::Unlisten();
}

bool MapCameraManager::IsPlaying() const { return (_close && _close->IsPlaying()) || (_far && _far->IsPlaying()); }
void MapCameraManager::ZoomIn(const ILocation* location) {
    if (!location || !_dummy) return;
    if (!_isClose && !IsPlaying()) {
        _dummy->SetPosition(location->GetPosition());
        _close->Play();
        _isClose = true;
    }
    _view->DisableScroll();
}
void MapCameraManager::ZoomOutNow() {
    if (!_isClose || IsPlaying()) return;
    _far->Play();
    _isClose = false;
    _view->EnableScroll();
}

void MapCameraManager::StartGame() {
    const engine::Callback<> load(this, [this] { _loading.LoadScene("Game"); });
    _videoPlayer ? _videoPlayer->ShowVideo(load) : load();
}

}  // namespace worldmap

COMPONENT(worldmap::MapPanView)
COMPONENT(worldmap::CameraPanel)
SERVICE(worldmap::MapCameraManager)
