#include "game/app/installers/ViewInstallers.h"

#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowSignals.h"

namespace ui {
class NavigationStack;
class PrefabsFactory;
class WindowsController;
class WindowsOpenSequencer;
}  // namespace ui

namespace app {

void SimpleBaseMonoInstaller::BindWindowStack() {
    Declare<ui::OnBack, ui::OnBackFull, ui::OnBackWindow, ui::WindowOpened, ui::RootWindowOpened,
            ui::TempBlockWindows>();
    BindInScene<ui::UIHudController>();
    BindInScene<ui::UIHudInterface>();
    BindInScene<ui::UiHudInvisible>();
    BindInScene<ui::UIHudDialogs>();
    BindInScene<ui::UIHudPerspective>();
    Bind<ui::PrefabsFactory>();
    Bind<ui::NavigationStack>();
    Bind<ui::WindowsController>();
    Bind<ui::WindowsOpenSequencer>();
}

void BaseMonoInstaller::InstallBindings() {
    InstallManagers();
    InstallWindows();
    InstallSignals();
    InstallOthers();
}

}  // namespace app
