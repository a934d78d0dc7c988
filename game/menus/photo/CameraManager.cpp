#include "game/menus/photo/CameraManager.h"

#include "engine/animation/Figure.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/framework/utilities/D.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/markers/scene/SignLayers.h"
#include "game/menus/photo/Joystick.h"
#include "game/player/figure/ClothData.h"

#include <algorithm>
#include <utility>

namespace menus {
namespace {

constexpr float BelowTheEyes = 0.73f;  // metres

}  // namespace

void CameraOnOffController::Save(const engine::World& world) {
    for (engine::Camera* camera : std::vector(engine::Camera::Active(world))) {
        if (camera->Target()) continue;
        _savedCameras.emplace_back(camera);
        camera->SetEnabled(false);
    }
}
void CameraOnOffController::Restore() {
    for (const auto& camera : std::exchange(_savedCameras, {}))
        if (camera) camera->SetEnabled(true);
}

void CameraManager::Inject(actions::Movement* movement, actions::ArmsDrawer* arms, const player::ClothData& clothes,
                           items::PlayerBackpacksManager& backpacks) {
    _movement = movement;
    _arms = arms;
    _clothes = &clothes;
    _backpacks = &backpacks;
}

void CameraManager::Awake() { _camera->SetLayers(markers::LayersWithoutSigns()); }

void CameraManager::Show(bool on) {
    if (on == _stage->Active()) return;
    if (on) _others.Save(GetWorld());
    _stage->SetActive(on);
    if (!on) _others.Restore();
    if (_arms) _arms->Object().SetActive(!on);
    if (!on) return;
    AttachToPlayer();
    if (_movement) _cameraData.Yaw = FreestSide();
    _clothes->Dress(*_figure, player::WornOn(_backpacks->GetEquipmentStorage()));
}

// In each frame: the raft that he stands on may fly on.
void CameraManager::LateUpdate() {
    if (!_stage->Active()) return;
    AttachToPlayer();
    _center->SetRotation(Turn(_cameraData.Yaw));
    const engine::Vector3 place = _camera->GetTransform().LocalPosition();
    _camera->GetTransform().SetLocalPosition({place.x, place.y, -FreeWay(_cameraData.Yaw)});
}
engine::Quaternion CameraManager::Turn(float yaw) const {
    return engine::Quaternion::Euler({_cameraData.Pitch, yaw, 0});
}

// Metres from him on that side: as far as the camera shall stand, or until something would come between.
float CameraManager::FreeWay(float yaw) const {
    constexpr float thick = 0.2f;
    static const engine::Layers seen = engine::Layers::Default() - engine::Layers{"Player", "UI", "Marker"};
    const engine::Hit wall = GetWorld().Get<engine::Physics>().Sweep(
        engine::Probe::Sphere(_center->Position(), thick), Turn(yaw) * -engine::Vector3::Forward(),
        {.Length = -_cameraData.Shoulder, .Mask = seen, .Triggers = false});
    return wall ? wall.Distance : -_cameraData.Shoulder;
}
// From before him, past his shoulder; if things stand there, from where there is most room.
float CameraManager::FreestSide() const {
    const float ahead = _movement->YawValue();
    const std::initializer_list<float> sides{155, 205, 110, 250, 65, 295, 20, 340};
    return ahead + std::ranges::max(sides, {}, [&](float side) { return FreeWay(ahead + side); });
}
void CameraManager::AttachToPlayer() {
    if (!_movement) return;
    const engine::Vector3 up = engine::Vector3::Up(), ahead = _movement->CameraForward();
    _center->SetPosition(_movement->CameraPosition() - up * BelowTheEyes);
    engine::Transform& figure = _figure->GetTransform();
    figure.SetPosition(_movement->Position() - up * (_movement->PlayerHeight() / 2));
    if (ahead.x != 0 || ahead.z != 0) figure.SetRotation(engine::Quaternion::Look({ahead.x, 0, ahead.z}, up));
}

std::shared_ptr<engine::Texture> CameraManager::GetPhoto() {
    const auto& window = GetWorld().Get<engine::Window>();
    const auto target = engine::Texture::Target(window.Width(), window.Height());
    _camera->SetTarget(target);
    _camera->RenderNow();
    _camera->SetTarget(nullptr);
    auto photo = std::make_shared<engine::Texture>(window.Width(), window.Height());
    photo->CopyFrom(*target, 0, 0, window.Width(), window.Height());
    target->Destroy();
    if (_watermark && _watermarkMask) AddWaterMark(*photo, *_watermark, *_watermarkMask);
    return photo;
}

void CameraManager::AddWaterMark(engine::Texture& image, const engine::Texture& watermark,
                                 const engine::Texture& mask) {
    if (watermark.Width() != mask.Width() || watermark.Height() != mask.Height())
        return framework::D::ErrorFormat("[{0}]| mask and watermark has different sizes!", "CameraManager");
    const int left = image.Width() - watermark.Width(), bottom = image.Height() - watermark.Height();
    for (int y = std::max(0, -bottom); y < watermark.Height(); ++y)
        for (int x = std::max(0, -left); x < watermark.Width(); ++x) {
            const engine::Color where = mask.Pixel(x, y);
            if (where.r > 0 || where.g > 0 || where.b > 0) image.SetPixel(left + x, bottom + y, watermark.Pixel(x, y));
        }
    image.Apply();
}

}  // namespace menus

COMPONENT(menus::CameraManager)
