#include "engine/container/Service.h"
#include "game/app/installers/ViewInstallers.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/doors/WorldDoorsManager.h"

namespace world {

class CloseDoorPopupManager;
class CloseDoorPopupView;
class WorldDoorsData;
class WorldDoorsSaver;

class WorldDoorsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<WorldDoorClick>();
        Bind<WorldDoorsManager>().AtStart();
        Bind<WorldDoorsSaver>();
        Bind<WorldDoorsData>();
        Bind<CloseDoorPopupManager>();
        BindWindow<CloseDoorPopupView>("CloseDoorPopup");
    }
};

}  // namespace world

COMPONENT(world::WorldDoorComponent)
STAND_IN(world::WorldDoorsManager)
INSTALLER_OF("Game", world::WorldDoorsInstaller)
