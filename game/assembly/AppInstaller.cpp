#include "game/app/settings/GraphicsChange.h"
#include "game/app/startup/ApplicationQuit.h"
#include "game/ui/windows/ViewInstallers.h"

namespace app {
class BlockMechanicsService;
class GameSettings;
class NotEnoughStorageSpaceWindowManager;
class Opening;
}  // namespace app
namespace framework {
class AsyncActions;
class StepableManager;
}  // namespace framework
namespace world {
class CheckShowStatisticsWindow;
class PlayerPositionOnRaft;
}  // namespace world

namespace assembly {

class LoadGameManager;
class SaveGameManager;
class SendAllItemsToMail;

class AppInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<ui::ApplicationQuit, app::GraphicsChange>();
        Bind<framework::StepableManager>().AtStart();
        Bind<framework::AsyncActions>();
        Bind<app::GameSettings>().AtStart();
        Bind<app::NotEnoughStorageSpaceWindowManager>();
        Bind<world::CheckShowStatisticsWindow>().AtStart();
        Bind<LoadGameManager>();
        Bind<SaveGameManager>().Order(100);
        Bind<world::PlayerPositionOnRaft>();
        Bind<SendAllItemsToMail>();
        Bind<app::BlockMechanicsService>();
        BindControllerWindow<app::Opening>("Opening");
    }
};

}  // namespace assembly

INSTALLER(assembly::AppInstaller)
