#include "game/app/installers/ViewInstallers.h"

namespace stations {

class ExtractorData;
class ExtractorEfficiencyManager;
class ExtractorEfficiencyView;
class ExtractorManager;
class ExtractorSaver;
class ExtractorSettings;

class ExtractorsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ExtractorSaver>();
        Bind<ExtractorData>();
        Bind<ExtractorManager>();
        Bind<ExtractorEfficiencyManager>().AtStart();
        BindControllerWindow<ExtractorEfficiencyView>("ExtractorEfficiencyView");
        Bind<ExtractorSettings>();
    }
};

}  // namespace stations

INSTALLER_OF("Game", stations::ExtractorsInstaller)
