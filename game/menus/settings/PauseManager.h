#pragma once
// The settings: volumes, picture, sensitivity, language. Each scene has its own window, all with the same view.

#include "game/menus/settings/UIPauseView.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"

namespace ads {
class AnalyticsRaft;
}
namespace app {
class GameSettings;
class Loading;
struct GraphicsChange;
}  // namespace app
namespace engine {
class App;
class Device;
class Later;
class Resources;
}  // namespace engine

namespace menus {

class SocialButtonSettings;
struct SettingsSaved;

class PauseManagerTransitions final : public engine::Implements<> {
public:
    explicit PauseManagerTransitions(ui::WindowsController& windows)
        : YesNo(windows.Window<ui::YesNoPopupManager, ui::YesNoPopupManagerData>()),
          Countdown(windows.Window<ui::CountdownManager, ui::CountdownManagerData>()) {}
    const ui::OpenSignal<ui::YesNoPopupManagerData> YesNo;
    const ui::OpenSignal<ui::CountdownManagerData> Countdown;
};

struct PauseManagerNeeds {
    using FromContainer = void;
    PauseManagerTransitions& _transitions;
    app::GameSettings& _gameSettings;
    app::GraphicsChange& _graphicsChange;
    SettingsSaved& _settingsSaved;
    SocialButtonSettings& _socials;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    app::Loading& _loading;
    engine::App& _app;
    engine::Device& _device;
    engine::Later& _later;
    engine::Resources& _resources;
};

// A change is heard, felt or read at once; only the picture waits until the window closes. However it goes, all is
// saved and told.
class PauseManager : public ui::WindowManager<UIPauseView>, protected PauseManagerNeeds {
public:
    using Transitions = PauseManagerTransitions;

    void Show() override;
    void Listen() override;
    void Unlisten() override;
    void Hide(engine::Callback<> onComplete) override;

protected:
    PauseManager(UIPauseView* view, PauseManagerNeeds needs);
    virtual SettingsActions Actions();
    virtual void OnVolume() {}                                  // called when he touches a volume's slider
    void OnMainMenu(const std::string& question = "MainMenu");  // asks first; the text tells what he leaves
    virtual void OnGoMainMenu();

private:
    void OnClose();
    void Close();
    void ChangeGraphic();
    void Keep();

    void SetVolumes(float sound, float music);
    void OnGraphics(float level);
    void OnLanguage(int direction);
    void OnRateUs();
    void ShowTexts();
    void ShowSocial(const std::string& id, bool isHere);

    int _shownGraphics = 0;
    float _heardSound = 1, _heardMusic = 1;  // before he silenced them
    bool _isOpen = false;
    engine::Handle _waiting;  // while the picture is made anew; no control hears anything meanwhile
};

// The settings over the menu.
class MainScreenPauseManager final : public engine::Extends<PauseManager, ui::IPopUp> {
public:
    MainScreenPauseManager(UIPauseView* view, PauseManagerNeeds needs) : Extends(view, needs) {}
};

}  // namespace menus
