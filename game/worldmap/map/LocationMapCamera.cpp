#include "game/worldmap/map/LocationMapCamera.h"

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Sky.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/worldmap/map/LocationBorderHolder.h"

#include <cmath>

namespace worldmap {

void LocationMapCamera::Initialize(const LocationBorderHolder& border) {
    constexpr float height = 200;
    _mapBounds = border.Bounds();
    _mapRotation = border.Yaw();
    const engine::Vector2 middle = _mapBounds.Center();
    GetTransform().SetPlace({middle.x, height, middle.y}, engine::Quaternion::Euler(90, _mapRotation, 0));
    _camera->SetHalfHeight(_mapBounds.height / 2);
}

void LocationMapCamera::MakeMapTexture() {
    const auto width = std::lround(_mapBounds.width / _mapBounds.height * static_cast<float>(_pictureHeight));
    _map = engine::Texture::Target(static_cast<int>(width), _pictureHeight, 16);

    engine::Sky& sky = GetWorld().Get<engine::Sky>();
    const engine::SkyRecord air = sky.Record();
    sky.SetFog(false);
    sky.SetAmbient(_ambient);
    std::vector<engine::Light*> lights = GetWorld().FindAll<engine::Light>();
    std::erase_if(lights, [this](const engine::Light* each) { return each == _noon.Get() || !each->Enabled(); });
    for (engine::Light* each : lights) each->SetEnabled(false);
    _camera->SetTarget(_map);
    _camera->RenderNow();
    _camera->SetTarget(nullptr);
    for (engine::Light* each : lights) each->SetEnabled(true);
    sky.SetRecord(air);
}

}  // namespace worldmap

COMPONENT(worldmap::LocationMapCamera)
