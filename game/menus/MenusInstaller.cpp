#include "game/menus/settings/SettingsSaved.h"
#include "game/ui/windows/ViewInstallers.h"

namespace app {
class GetServerTime;
}

namespace menus {

class ChangeNamePopup;
class ChangeNamePopupManager;
class ConsoleManager;
class DrawGizmo;
class EndTutorWindow;
class EndTutorWindowManager;
class ExitFromGameManager;
class NewGameManager;
class NoInternetListenerWindowsSequencer;
class NoInternetManager;
class NoInternetView;
class PauseManagerTransitions;
class RateUsWindowView;
class SequenceStationPush;
class SurvivalPauseManager;
class SurvivalPauseManagerTransitions;
class UIConsoleView;
class UIExitFromGameView;
class UIPauseView;

class MenusInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<SettingsSaved>();
        Bind<ConsoleManager>().AtStart();
        BindWindow<UIConsoleView>("UIConsoleInfo");
        Bind<ExitFromGameManager>();
        BindWindow<UIExitFromGameView>("ExitFromGame");
        BindInScene<DrawGizmo>();
        Bind<NoInternetManager>();
        Bind<NoInternetListenerWindowsSequencer>();
        BindInterfaceWindow<NoInternetView>("NoInternet");
        Bind<ChangeNamePopupManager>();
        BindWindow<ChangeNamePopup>("ChangeNamePopup");
        Bind<NewGameManager>();
        Bind<EndTutorWindowManager>();
        BindWindow<EndTutorWindow>("EndTutorialWindow");
        BindWindow<RateUsWindowView>("RateUs");
        Bind<SequenceStationPush>();
        Bind<app::GetServerTime>();
        Bind<SurvivalPauseManager>();
        Bind<SurvivalPauseManagerTransitions>();
        Bind<PauseManagerTransitions>();
        BindWindow<UIPauseView>("Pause");
    }
};

}  // namespace menus

INSTALLER(menus::MenusInstaller)
