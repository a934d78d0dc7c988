#pragma once
#include "engine/time/Value.h"
#include "game/ui/windows/WindowPrefab.h"

#include <string>

namespace engine {
class Slider;
class Text;
}  // namespace engine
namespace ui {
class UIRadioButtons;
class UISimpleButton;
}  // namespace ui

namespace menus {

// What the settings' controls do. A button without a use stays hidden.
struct SettingsActions {
    engine::Callback<> OnClose, OnSound, OnMusic, OnFps, OnCopy, OnRateUs, OnMainMenu, OnNewGame;
    engine::Callback<float> OnSoundVolume, OnMusicVolume, OnGraphics, OnSensitivity;
    engine::Callback<int> OnLanguage;    // 1: the next, -1: the one before
    engine::Callback<int> OnAttackMode;  // its number
};

class UIPauseView final : public ui::AbstractWindowPrefab {
public:
    FIELDS_AFTER(ui::AbstractWindowPrefab, _close, _graphics, _graphicsName, _sensivity, _languageFwd, _languageBack,
                 _languageName, _fps30, _fps60, _musicOn, _musicOff, _music, _soundOn, _soundOff, _sound,
                 _mainMenuButton, _newGame, _attackModes, _waiting, _versionName, _userId, _copy, _rateUs, _vkButton,
                 _facebookButton, _instagramButton, _discordButton)

    void Listen(const SettingsActions& actions);
    void Unlisten() override;

    void SetFps(bool is60);
    void SetVolume(float sound, float music);
    void SetGraphics(int level, const std::string& name);
    void SetSensitivity(float sensitivity);
    void SetLanguage(const std::string& name);
    void SetAttackMode(int mode);
    void SetId(const std::string& id);
    void SetCopy(const std::string& name);
    void SetVersionName(const std::string& version);
    void SetSocial(const std::string& id, engine::Callback<> open);
    void ShowWaiting(bool show);  // it covers all controls

private:
    using Button = engine::Ref<ui::UISimpleButton>;
    Button _close, _languageFwd, _languageBack, _fps30, _fps60, _musicOn, _musicOff, _soundOn, _soundOff,
        _mainMenuButton, _newGame, _copy, _rateUs, _vkButton, _facebookButton, _instagramButton, _discordButton;
    engine::Ref<engine::Slider> _sound, _music, _graphics, _sensivity;
    engine::Ref<engine::Text> _graphicsName, _languageName, _versionName, _userId;
    engine::Ref<ui::UIRadioButtons> _attackModes;
    engine::Ref<engine::SceneObject> _waiting;
    engine::Bag _sliding;
};

}  // namespace menus
