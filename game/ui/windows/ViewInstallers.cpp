#include "game/ui/windows/ViewInstallers.h"

#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {

class NavigationStack;
class PrefabsFactory;
class WindowsController;
class WindowsOpenSequencer;

void SimpleBaseMonoInstaller::BindWindowStack() {
    Declare<OnBack, OnBackFull, OnBackWindow, WindowOpened, RootWindowOpened, TempBlockWindows>();
    BindInScene<UIHudController>();
    BindInScene<UIHudInterface>();
    BindInScene<UiHudInvisible>();
    BindInScene<UIHudDialogs>();
    BindInScene<UIHudPerspective>();
    Bind<PrefabsFactory>();
    Bind<NavigationStack>();
    Bind<WindowsController>();
    Bind<WindowsOpenSequencer>();
}

void BaseMonoInstaller::InstallBindings() {
    InstallManagers();
    InstallWindows();
    InstallSignals();
    InstallOthers();
}

}  // namespace ui
