#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/ui/windows/ViewInstallers.h"

namespace building {

class ChangeModeBuilder;
class ConstructionSourceForRaft;
class DestroyBuildingsForPreview;
struct IConstructionSource;
class NewBuildProxyBuilder;
class NewBuildProxyHelper;
class NewBuildProxyReplacer;
class WoodChop;

class BuildingInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::InteractWithBuilding, app::ResetBuilding, app::BuildingsChange, FindConstructionPlace>();
        BindCopy<WoodChop>("Helpers/WoodChop");
        Bind<NewBuildProxyBuilder>();
        Bind<NewBuildProxyHelper>();
        Bind<ConstructionSourceForRaft>().As<IConstructionSource>();
        Bind<ChangeModeBuilder>();
        Bind<DestroyBuildingsForPreview>();
        Bind<NewBuildProxyReplacer>();
    }
};

}  // namespace building

INSTALLER(building::BuildingInstaller)
