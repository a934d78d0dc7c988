#include "game/ui/windows/ViewInstallers.h"

namespace stations {

class ProcessesExtendedManager;
class ProcessesExtendedWindowManager;
class ProcessesExtendedWindowView;
class ProcessesManager;
class ProcessesSettings;
class ProcessesWindowsStarter;

class ProcessesInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ProcessesExtendedManager>();
        Bind<ProcessesExtendedWindowManager>();
        BindWindow<ProcessesExtendedWindowView>("ProcessesExtendedWindow");
        Bind<ProcessesSettings>();
        Bind<ProcessesManager>();
        Bind<ProcessesWindowsStarter>();
    }
};

}  // namespace stations

INSTALLER_OF("Game", stations::ProcessesInstaller)
