#include "game/app/settings/GraphicsChange.h"
#include "game/app/startup/ApplicationQuit.h"
#include "game/ui/windows/ViewInstallers.h"

namespace assembly {
class SaveGameManager;
class SendAllItemsToMail;
}  // namespace assembly
namespace framework {
class AsyncActions;
class StepableManager;
}  // namespace framework
namespace world {
class CheckShowStatisticsWindow;
class PlayerPositionOnRaft;
}  // namespace world

namespace app {

class BlockMechanicsService;
class GameSettings;
class NotEnoughStorageSpaceWindowManager;
class Opening;

class AppInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ui::ApplicationQuit, GraphicsChange>();
        Bind<framework::StepableManager>().AtStart();
        Bind<framework::AsyncActions>();
        Bind<GameSettings>().AtStart();
        Bind<NotEnoughStorageSpaceWindowManager>();
        Bind<world::CheckShowStatisticsWindow>().AtStart();
        Bind<assembly::SaveGameManager>().Order(100);
        Bind<world::PlayerPositionOnRaft>();
        Bind<assembly::SendAllItemsToMail>();
        Bind<BlockMechanicsService>();
        BindControllerWindow<app::Opening>("Opening");
    }
};

}  // namespace app

INSTALLER(app::AppInstaller)
