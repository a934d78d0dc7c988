#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Transform.h"

namespace framework {
class JoysPlayerSettings;
struct IDataService;
}  // namespace framework

namespace gunfight {

class GunFightPause;

// Turns the player's eyes within limits around the way that his body faces: one object sideways, its first child up and
// down.
class GunFightRotate final : public engine::Component {
public:
    void Inject(framework::JoysPlayerSettings& joys, framework::IDataService& dataService, GunFightPause& pause);
    FIELDS(_camera, _yawLimit, _pitchLimit)

private:
    void Awake() override { _rotation = _camera->LocalRotation(); }
    void OnEnable() override { DefineSensitivity(); }
    void LateUpdate() override;  // once the touches of this frame are told
    void DefineSensitivity();

    engine::Ref<engine::Transform> _camera;
    float _yawLimit = 30, _pitchLimit = 60;  // degrees to each side
    engine::Quaternion _rotation;
    float _yaw = 0, _pitch = 0, _sensitivity = 3;
    framework::JoysPlayerSettings* _joys = nullptr;
    framework::IDataService* _dataService = nullptr;
    GunFightPause* _pause = nullptr;
};

}  // namespace gunfight
