#include "game/menus/settings/PauseManager.h"

#include "engine/container/Service.h"
#include "engine/core/Maths.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsChange.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/settings/Links.h"
#include "game/app/startup/Loading.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/menus/settings/SocialButtonSettings.h"
#include "game/ui/windows/PauseSettings.h"

namespace menus {
namespace {

constexpr float NewPictureSeconds = 0.5f;
constexpr const char* GraphicsNames[]{"Min", "Low", "Medium", "High", "Ultra"};  // from level 1

}  // namespace

PauseManager::PauseManager(UIPauseView* view, PauseManagerNeeds needs) : WindowManager(view), PauseManagerNeeds(needs) {
    auto save = [this] {
        if (_isOpen) _gameSettings.Save();
    };
    _app.Quitting.Listen(this, save);
    _app.Paused.Listen(this, [save](bool) { save(); });  // the program may never come back
}

void PauseManager::Show() {
    _shownGraphics = _gameSettings.Graphics();
    _view->SetFps(_gameSettings.Fps());
    _view->SetSensitivity(_gameSettings.Sensitivity());
    _view->SetVolume(_gameSettings.Volume1(), _gameSettings.Volume2());
    _view->SetId(_device.Id());
    _view->SetAttackMode(static_cast<int>(_gameSettings.AttackMode()));
    ShowTexts();
    WindowManager::Show();
}

void PauseManager::Listen() {
    _isOpen = true;
    _view->ShowWaiting(false);
    _view->Listen(Actions());
    ShowTexts();
}
void PauseManager::Unlisten() {
    _waiting.Cancel();
    WindowManager::Unlisten();
    Keep();
}
void PauseManager::Hide(engine::Callback<> onComplete) {
    ChangeGraphic();
    WindowManager::Hide(std::move(onComplete));
}

SettingsActions PauseManager::Actions() {
    auto& settings = _gameSettings;
    const auto turned = [](float now, float& heard) { return now > 0 ? (heard = now, 0.f) : heard; };
    return {.OnClose = {this, &PauseManager::OnClose},
            .OnSound = {this,
                        [&, this, turned] { SetVolumes(turned(settings.Volume1(), _heardSound), settings.Volume2()); }},
            .OnMusic = {this,
                        [&, this, turned] { SetVolumes(settings.Volume1(), turned(settings.Volume2(), _heardMusic)); }},
            .OnFps = {this, [&, this] { _view->SetFps(settings.ChangeFps()); }},
            .OnCopy = {this,
                       [this] {
                           _device.SetClipboard(_device.Id());
                           _view->SetCopy(_localization.Get("Settings.Copied"));
                       }},
            .OnRateUs = app::Links::Read(_resources).Store.empty() ? engine::Callback<>()
                                                                   : engine::Callback<>(this, &PauseManager::OnRateUs),
            .OnMainMenu = {},
            .OnNewGame = {},
            .OnSoundVolume = {this, [&, this](float volume) { SetVolumes(volume, settings.Volume2()); }},
            .OnMusicVolume = {this, [&, this](float volume) { SetVolumes(settings.Volume1(), volume); }},
            .OnGraphics = {this, &PauseManager::OnGraphics},
            .OnSensitivity = {this, [&](float sensitivity) { settings.SetSensitivity(sensitivity); }},
            .OnLanguage = {this, &PauseManager::OnLanguage},
            .OnAttackMode = {this, [&](int mode) { settings.SetAttackMode(static_cast<actions::EAttackMode>(mode)); }}};
}

// --- Closing ---

void PauseManager::OnClose() {
    if (_waiting.Alive()) return;
    if (_gameSettings.Graphics() == _shownGraphics) return Close();
    _view->ShowWaiting(true);
    Keep();
    _waiting = _later.In(this, NewPictureSeconds, &PauseManager::Close, engine::Timing::Real);
}
void PauseManager::Close() {
    CloseSelf();
    if (gunfight::GunFightLoadManager::IsGunFight())
        _transitions.Countdown.Fire({.Place = ui::CountdownManagerPlace::Settings});
}
void PauseManager::ChangeGraphic() {
    const int level = _gameSettings.Graphics();
    if (std::exchange(_shownGraphics, level) == level) return;
    _gameSettings.ApplyGraphics();
    _analytics.SendGraphicsSet(level, false);
    _graphicsChange.Fire(level);
}
void PauseManager::Keep() {
    if (!std::exchange(_isOpen, false)) return;
    _gameSettings.Save();
    _settingsSaved.Fire();
}

// --- Controls ---

void PauseManager::SetVolumes(float sound, float music) {
    OnVolume();
    _gameSettings.SetVolume1(sound);
    _gameSettings.SetVolume2(music);
    _view->SetVolume(sound, music);
}
void PauseManager::OnGraphics(float level) {
    _gameSettings.SetGraphics(engine::RoundToInt(level));
    // The loading screen tells what he has chosen, not what the test had.
    if (*app::GraphicsTestState::NewGraphicsLevel) app::GraphicsTestState::NewGraphicsLevel = _gameSettings.Graphics();
    ShowTexts();
}
void PauseManager::OnLanguage(int direction) {
    direction > 0 ? _gameSettings.NextLanguage() : _gameSettings.PrevLanguage();
    ShowTexts();
}
void PauseManager::OnRateUs() {
    _device.OpenAddress(app::Links::Read(_resources).Store);
    _analytics.SendRateUs();
}

void PauseManager::ShowTexts() {
    const int level = std::clamp(_gameSettings.Graphics(), 1, static_cast<int>(std::size(GraphicsNames)));
    _view->SetGraphics(level, _localization.Get("Graphics", GraphicsNames[level - 1]));
    _view->SetLanguage(_localization.Get("Settings.LanguageName"));
    _view->SetVersionName(_localization.GetText("Version.Full", _app.Version));
    _view->SetCopy(_localization.Get("Settings.Copy"));
    const bool isRussian = _gameSettings.Language() == framework::Language::Russian;
    ShowSocial("Vk", isRussian);
    ShowSocial("Facebook", !isRussian);
    ShowSocial("Instagram", true);
    ShowSocial("Discord", true);
}
void PauseManager::ShowSocial(const std::string& id, bool isHere) {
    const std::string url = _socials.GetUrl(id);
    _view->SetSocial(id, isHere && !url.empty() ? engine::Callback<>(this, [this, url] { _device.OpenAddress(url); })
                                                : engine::Callback<>());
}

// --- The way to the menu ---

void PauseManager::OnMainMenu(const std::string& question) {
    _transitions.YesNo.Fire(
        {.Uid = question, .OnYes = {this, [this] { OnGoMainMenu(); }}, .OnNo = {}, .YesAfter = false});
}
void PauseManager::OnGoMainMenu() { _loading.LoadScene("Map"); }

}  // namespace menus

SERVICE(menus::PauseManagerTransitions)
SERVICE(menus::MainScreenPauseManager)
TRAIT(menus::MainScreenPauseManager, ui::RequiredPauseSettings())
