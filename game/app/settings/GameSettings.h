#pragma once
// What the player has chosen: volumes, sensitivity, language, picture.

#include "engine/container/Container.h"
#include "game/actions/weapons/EAttackMode.h"
#include "game/framework/localization/Localization.h"

namespace engine {
class App;
class Device;
class Graphics;
class Later;
}  // namespace engine
namespace framework {
class JoysPlayerSettings;
struct IDataService;
}  // namespace framework

namespace app {

class RaftAudioMixer;

struct GameSettingsNeeds {
    using FromContainer = void;
    framework::IDataService& _data;
    RaftAudioMixer& _mixer;
    framework::JoysPlayerSettings& _joys;
    framework::ILocalizationLanguage& _localization;
    engine::Graphics& _graphics;
    engine::App& _app;
    engine::Device& _device;
    engine::Later& _later;
};

class GameSettings final : public engine::Implements<>, GameSettingsNeeds {
public:
    static constexpr const char* SAVE_KEY = "Settings.All";

    struct InnerSettings {
        float Volume = 1;
        float Sensitivity = 2;
        bool Vibration = false;
        bool CellShader = true;
        bool FpsOn = false;  // 60 frames a second, else 30
        framework::Language Language{};
        float Volume2 = 1;  // of the music
        int Graphics = 3;   // from 1
        bool GraphicsChosen = false;
        actions::EAttackMode AttackMode = actions::EAttackMode::Simplified;
        FIELDS(Volume, Sensitivity, Vibration, CellShader, FpsOn, Language, Volume2, Graphics, GraphicsChosen,
               AttackMode)
    };

    explicit GameSettings(GameSettingsNeeds needs);
    void Load();
    void Save();

    float Volume1() const { return _settings.Volume; }
    void SetVolume1(float volume);
    float Volume2() const { return _settings.Volume2; }
    void SetVolume2(float volume);
    int Graphics() const { return _settings.Graphics; }
    void SetGraphics(int level) {  // ApplyGraphics shows it
        _settings.Graphics = level;
        _settings.GraphicsChosen = true;
    }
    bool IsGraphicsChosen() const { return _settings.GraphicsChosen; }  // by the test or by himself
    void ApplyGraphics();
    float Sensitivity() const { return _settings.Sensitivity; }
    void SetSensitivity(float sensitivity);
    framework::Language Language() const { return _settings.Language; }
    void SetLanguage(framework::Language language);
    void NextLanguage();
    void PrevLanguage();
    bool Vibration() const { return _settings.Vibration; }
    void HandleVibration();
    bool Fps() const { return _settings.FpsOn; }
    bool ChangeFps();
    void SetFps();  // sets the frame rate that he has chosen, unless the graphics are being tested
    actions::EAttackMode AttackMode() const { return _settings.AttackMode; }
    void SetAttackMode(actions::EAttackMode mode) { _settings.AttackMode = mode; }

private:
    void TakeLanguage();
    InnerSettings _settings;
};

}  // namespace app
