#include "game/world/flight/FlyCameraManager.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/world/flight/FlightInterfaceManager.h"

#include <algorithm>
#include <cmath>

namespace world {

using engine::Vector2;

void FlyCameraManager::ChangeCamera(bool isEnable) {
    const auto find = [this](engine::Ref<engine::Camera>& camera, const char* tag) {
        if (camera) return;  // one that is switched off is remembered
        if (auto* object = _world.FindTagged(tag)) camera = object->Get<engine::Camera>();
    };
    find(_eyes, "MainCamera");
    find(_flyCamera, "FlyCamera");
    if (_arms) _arms->Object().SetActive(!isEnable);
    if (!_eyes || !_flyCamera) return;
    _eyes->SetEnabled(!isEnable);
    _flyCamera->SetEnabled(isEnable);

    if (isEnable) {
        _startAngles = _flyCamera->GetTransform().LocalEulerAngles();
        const actions::MovementSettings& settings = _settings.Settings();
        _view.Touchpad().Listen(
            {this, [this, limit = settings.MaxCameraRotateY](float by) { Drag(&Vector2::x, by, limit); }},
            {this, [this, limit = settings.MaxCameraRotateX](float by) { Drag(&Vector2::y, by, limit); }});
    } else {
        _view.Touchpad().Unlisten();
        _angles = {};
        _isReturning = false;
        _startReturnTime = 0;
        Apply();
    }
}

void FlyCameraManager::Drag(float Vector2::*axis, float by, float limit) {
    if (by == 0) return Rest();
    _angles.*axis = std::clamp(_angles.*axis + 2 * by, -limit, limit);
    _isReturning = false;
    _startReturnTime = 0;
    Apply();
}
void FlyCameraManager::Rest() {
    const double now = _clock.Real();
    if (_startReturnTime == 0) {
        _startReturnTime = now;
    } else if (now > _startReturnTime + _settings.Settings().TimeAfterReturnCameraRotate) {
        _isReturning = true;
        _startReturnTime = 0;
    }
}

void FlyCameraManager::Tick() {
    if (!_isReturning) return;
    const float step = _settings.Settings().SpeedReturnCameraRotate * _clock.Delta();
    for (float* angle : {&_angles.x, &_angles.y}) {
        *angle -= std::copysign(std::min(step, std::abs(*angle)), *angle);
        if (std::abs(*angle) < 1) *angle = 0;
    }
    _isReturning = _angles != Vector2();
    Apply();
}
void FlyCameraManager::Apply() {
    _flyCamera->GetTransform().SetLocalEulerAngles(_startAngles + engine::Vector3{-_angles.y, _angles.x, 0});
}

}  // namespace world

SERVICE(world::FlyCameraManager)
