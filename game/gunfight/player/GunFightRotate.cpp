/*
 * Adds up the yaw and pitch input, keeps both sums within their limits and writes them as local
 * rotations, yaw to the camera object and pitch to its first child. The sensitivity comes from the
 * saved settings, read when the component is enabled and again when a pause ends.
 */
#include "game/gunfight/player/GunFightRotate.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/app/settings/GameSettings.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/frame/GunFightPause.h"

namespace gunfight {

void GunFightRotate::Inject(framework::JoysPlayerSettings& joys, framework::IDataService& dataService,
                            GunFightPause& pause) {
    _joys = &joys;
    _dataService = &dataService;
    _pause = &pause;
    pause.IsPaused().OnChange(this, [this](bool paused) {
        if (!paused) DefineSensitivity();  // he may have been in the settings
    });
}

void GunFightRotate::DefineSensitivity() {
    constexpr float faster = 1.5f;  // than on the raft
    using Settings = app::GameSettings::InnerSettings;
    _sensitivity = _dataService->GetObject<Settings>(app::GameSettings::SAVE_KEY, Settings()).Sensitivity * faster;
}

void GunFightRotate::LateUpdate() {
    if (_pause->IsPaused()) return;
    // The sum itself is clamped, so input beyond the limit isn't saved up: at 30 with a limit of
    // 30, another 5 is dropped, and 5 back gives 25 at once.
    _yaw = std::clamp(_yaw + _joys->Joys().Yaw.Value() * _sensitivity, -_yawLimit, _yawLimit);
    _pitch = std::clamp(_pitch + _joys->Joys().Pitch.Value() * _sensitivity, -_pitchLimit, _pitchLimit);
    _camera->SetLocalRotation(_rotation * engine::Quaternion::About(engine::Vector3::Up(), _yaw));
    _camera->AllChildren().front()->SetLocalRotation(_rotation *
                                                     engine::Quaternion::About(-engine::Vector3::Right(), _pitch));
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightRotate)
