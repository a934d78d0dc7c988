/*
 * Binds the data, manager, efficiency and settings of extractors for "Game", together with the
 * window for efficiency. Forward declarations are enough here. The panel's UiExtractorManager
 * isn't among them, as it registers itself with SERVICE.
 */
#include "game/ui/windows/ViewInstallers.h"

namespace stations {

class ExtractorData;
class ExtractorEfficiencyManager;
class ExtractorEfficiencyView;
class ExtractorManager;
struct ExtractorSettings;

class ExtractorsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ExtractorData>();
        Bind<ExtractorManager>();
        Bind<ExtractorEfficiencyManager>().AtStart();
        BindControllerWindow<ExtractorEfficiencyView>("ExtractorEfficiencyView");
        Bind<ExtractorSettings>();
    }
};

}  // namespace stations

INSTALLER_OF("Game", stations::ExtractorsInstaller)
