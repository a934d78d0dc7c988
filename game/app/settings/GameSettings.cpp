#include "game/app/settings/GameSettings.h"

#include "engine/audio/Mixer.h"
#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/render/Graphics.h"
#include "engine/time/Later.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/settings/RaftAudioMixer.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>
#include <cmath>

namespace app {
namespace {

float Decibels(float volume) { return std::clamp(20 * std::log10(volume * 2.5f), -80.f, 20.f); }  // silent at 0

}  // namespace

GameSettings::GameSettings(GameSettingsNeeds needs) : GameSettingsNeeds(needs) { Load(); }

void GameSettings::Load() {
    _settings = {.Language = _localization.CurrentLanguage()};
    _settings = _data.GetObject(SAVE_KEY, _settings);
    SetLanguage(_settings.Language);
    _later.In(
        this, 0.01,
        [this] {
            SetVolume1(_settings.Volume);
            SetVolume2(_settings.Volume2);
            SetSensitivity(_settings.Sensitivity);
            SetFps();
        },
        engine::Timing::Real);
    ApplyGraphics();
}
void GameSettings::Save() { _data.SetObject(SAVE_KEY, _settings), _data.Save(); }

void GameSettings::SetVolume1(float volume) { _mixer.Sounds.SetVolume(Decibels(_settings.Volume = volume)); }
void GameSettings::SetVolume2(float volume) { _mixer.Music.SetVolume(Decibels(_settings.Volume2 = volume)); }
void GameSettings::ApplyGraphics() { _graphics.SetQuality(_settings.Graphics < 1 ? 2 : _settings.Graphics - 1); }
void GameSettings::SetSensitivity(float sensitivity) {
    _joys.Joys().SetSensitivity(_settings.Sensitivity = sensitivity);
}

void GameSettings::SetLanguage(framework::Language language) {
    _localization.SetCurrentLanguage(_settings.Language = language);
}
void GameSettings::NextLanguage() { _localization.NextLanguage(), TakeLanguage(); }
void GameSettings::PrevLanguage() { _localization.PreviousLanguage(), TakeLanguage(); }
void GameSettings::TakeLanguage() {
    _settings.Language = _localization.CurrentLanguage();
    Save();
}

void GameSettings::HandleVibration() {
    if (_settings.Vibration) _device.Vibrate();
}

bool GameSettings::ChangeFps() {
    _settings.FpsOn = !_settings.FpsOn;
    SetFps();
    return _settings.FpsOn;
}
void GameSettings::SetFps() {
    if (!GraphicsTestState::Checking) _app.SetFrameLimit(_settings.FpsOn ? 60 : 30);
}

}  // namespace app

SERVICE(app::GameSettings)
