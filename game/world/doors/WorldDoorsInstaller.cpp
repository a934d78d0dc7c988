#include "game/ui/windows/ViewInstallers.h"
#include "game/world/doors/WorldDoorComponent.h"

namespace world {

class CloseDoorPopupManager;
class CloseDoorPopupView;
class HeldKeys;
class WorldDoorsData;
class WorldDoorsManager;
class WorldDoorsSaver;

class WorldDoorsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<WorldDoorClick>();
        Bind<WorldDoorsManager>().AtStart();
        Bind<WorldDoorsSaver>();
        Bind<WorldDoorsData>();
        Bind<HeldKeys>();
        Bind<CloseDoorPopupManager>();
        BindWindow<CloseDoorPopupView>("CloseDoorPopup");
    }
};

}  // namespace world

INSTALLER_OF("Game", world::WorldDoorsInstaller)
