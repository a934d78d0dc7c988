#include "game/menus/settings/UIPauseView.h"

#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/Widgets.h"

namespace menus {

void UIPauseView::Listen(const SettingsActions& actions) {
    _close->Listen(actions.OnClose);
    ListenClose(actions.OnClose);
    for (const auto& [button, action] : {std::pair(&_soundOn, &actions.OnSound),
                                         {&_soundOff, &actions.OnSound},
                                         {&_musicOn, &actions.OnMusic},
                                         {&_musicOff, &actions.OnMusic},
                                         {&_fps30, &actions.OnFps},
                                         {&_fps60, &actions.OnFps},
                                         {&_copy, &actions.OnCopy}})
        (*button)->Listen(*action);
    for (const auto& [button, action] : {std::pair(&_rateUs, &actions.OnRateUs),
                                         {&_mainMenuButton, &actions.OnMainMenu},
                                         {&_newGame, &actions.OnNewGame}}) {
        (*button)->Listen(*action);
        (*button)->Object().SetActive(bool(*action));
    }
    _languageFwd->Listen(actions.OnLanguage, 1);
    _languageBack->Listen(actions.OnLanguage, -1);
    _attackModes->Listen(actions.OnAttackMode);
    _sliding.Clear();
    _sliding += _sound->Changed.Listen(actions.OnSoundVolume);
    _sliding += _music->Changed.Listen(actions.OnMusicVolume);
    _sliding += _graphics->Changed.Listen(actions.OnGraphics);
    _sliding += _sensivity->Changed.Listen(actions.OnSensitivity);
}

void UIPauseView::Unlisten() {
    _sliding.Clear();
    _attackModes->Unlisten();
    for (auto* button : {&_close, &_languageFwd, &_languageBack, &_fps30, &_fps60, &_musicOn, &_musicOff, &_soundOn,
                         &_soundOff, &_mainMenuButton, &_newGame, &_copy, &_rateUs, &_vkButton, &_facebookButton,
                         &_instagramButton, &_discordButton})
        (*button)->Unlisten();
}

void UIPauseView::SetFps(bool is60) {
    _fps30->Object().SetActive(is60);  // each is the way to the other
    _fps60->Object().SetActive(!is60);
}
void UIPauseView::SetVolume(float sound, float music) {
    _soundOn->Object().SetActive(sound > 0), _soundOff->Object().SetActive(sound <= 0);
    _musicOn->Object().SetActive(music > 0), _musicOff->Object().SetActive(music <= 0);
    _sound->SetValue(sound), _music->SetValue(music);
}
void UIPauseView::SetGraphics(int level, const std::string& name) {
    _graphics->SetValue(static_cast<float>(level));
    _graphicsName->SetText(name);
}
void UIPauseView::SetSensitivity(float sensitivity) { _sensivity->SetValue(sensitivity); }
void UIPauseView::SetLanguage(const std::string& name) { _languageName->SetText(name); }
void UIPauseView::SetAttackMode(int mode) { _attackModes->Set(mode); }
void UIPauseView::SetId(const std::string& id) { _userId->SetText(id); }
void UIPauseView::SetCopy(const std::string& name) {
    _copy->Object().GetBelow<engine::Text>(engine::Inactive::Include)->SetText(name);
}
void UIPauseView::SetVersionName(const std::string& version) { _versionName->SetText(version); }
void UIPauseView::ShowWaiting(bool show) { _waiting->SetActive(show); }

void UIPauseView::SetSocial(const std::string& id, engine::Callback<> open) {
    const Button& button = id == "Vk"          ? _vkButton
                           : id == "Facebook"  ? _facebookButton
                           : id == "Instagram" ? _instagramButton
                                               : _discordButton;
    button->Object().SetActive(bool(open));
    button->Listen(std::move(open));
}

}  // namespace menus

COMPONENT(menus::UIPauseView)
