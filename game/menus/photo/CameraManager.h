#pragma once
#include "engine/render/Texture.h"
#include "engine/scene/Component.h"
#include "game/menus/photo/SphereMove.h"

#include <memory>
#include <optional>
#include <vector>

namespace actions {
class ArmsDrawer;
class Movement;
}  // namespace actions
namespace engine {
class Camera;
class Figure;
}  // namespace engine
namespace items {
class PlayerBackpacksManager;
}
namespace player {
class ClothData;
}

namespace menus {

// Switches off the cameras that fill the screen while another one takes their place.
class CameraOnOffController final {
public:
    void Save(const engine::World& world);
    void Restore();

private:
    std::vector<engine::Ref<engine::Camera>> _savedCameras;
};

// The photo camera, and the player as it sees him: dressed as he is, in the place of his body.
class CameraManager final : public engine::Component {
public:
    void Inject(actions::Movement* movement, actions::ArmsDrawer* arms, const player::ClothData& clothes,
                items::PlayerBackpacksManager& backpacks);
    FIELDS(_stage, _center, _camera, _figure, _watermark, _watermarkMask)

    void Listen(photo::Joystick& joystick) { _sphereMove.emplace(joystick, _cameraData); }
    void Show(bool on);
    std::shared_ptr<engine::Texture> GetPhoto();  // as large as the screen, with the watermark

    // Into the upper right corner, where the mask isn't black.
    static void AddWaterMark(engine::Texture& image, const engine::Texture& watermark, const engine::Texture& mask);

private:
    void Awake() override;
    void LateUpdate() override;
    void AttachToPlayer();
    engine::Quaternion Turn(float yaw) const;
    float FreeWay(float yaw) const;
    float FreestSide() const;

    engine::Ref<engine::SceneObject> _stage;  // all that is there only while it is shown
    engine::Ref<engine::Transform> _center;   // about which the camera turns
    engine::Ref<engine::Camera> _camera;
    engine::Ref<engine::Figure> _figure;
    std::shared_ptr<engine::Texture> _watermark, _watermarkMask;

    engine::Ref<actions::Movement> _movement;
    engine::Ref<actions::ArmsDrawer> _arms;
    const player::ClothData* _clothes = nullptr;
    items::PlayerBackpacksManager* _backpacks = nullptr;
    photo::CameraData _cameraData;
    std::optional<photo::SphereMove> _sphereMove;
    CameraOnOffController _others;
};

}  // namespace menus
