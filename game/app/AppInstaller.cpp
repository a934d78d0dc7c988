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

namespace app {

class BlockMechanicsService;
class CheckShowStatisticsWindow;
class GameSettings;
class NotEnoughStorageSpaceWindowManager;
class Opening;
class PlayerPositionOnRaft;

class AppInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ui::ApplicationQuit, GraphicsChange>();
        Bind<framework::StepableManager>().AtStart();
        Bind<framework::AsyncActions>();
        Bind<GameSettings>().AtStart();
        Bind<NotEnoughStorageSpaceWindowManager>();
        Bind<CheckShowStatisticsWindow>().AtStart();
        Bind<assembly::SaveGameManager>().Order(100);
        Bind<PlayerPositionOnRaft>();
        Bind<assembly::SendAllItemsToMail>();
        Bind<BlockMechanicsService>();
        BindControllerWindow<app::Opening>("Opening");
    }
};

}  // namespace app

INSTALLER(app::AppInstaller)
