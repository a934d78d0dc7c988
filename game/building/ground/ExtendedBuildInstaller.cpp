#include "engine/scene/Installer.h"
#include "game/building/ground/BonfireManager.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/ground/ExtendedBuildingCraft.h"

namespace building {

class ExtendBuildDestroyIntoBuilding;
class ExtendedBuildActivity;
class ExtendStudyListener;
class TransformBinding;

class ExtendedBuildInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<ExtendedBuildingCraft>();
        Bind<ExtendBuildManager>().AtStart();
        Bind<ExtendedBuildActivity>();
        Bind<ExtendBuildDestroyIntoBuilding>().AtStart();
        Bind<TransformBinding>();
        Bind<ExtendStudyListener>().AtStart();
        Bind<BonfireManager>().AtStart();
    }
};

}  // namespace building

INSTALLER_OF("Game", building::ExtendedBuildInstaller)
