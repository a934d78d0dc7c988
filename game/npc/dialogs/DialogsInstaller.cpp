#include "game/npc/dialogs/DialogStateChanged.h"
#include "game/ui/windows/ViewInstallers.h"

namespace npc {

class DialogSystem;
class DialogValidationService;
class DialogWindow;
class DialogWindowManager;
class DialogsData;
class DialogsPool;
class DialogsStates;
class UnblockDialogSystem;

class DialogsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<DialogStateChanged>();
        Bind<DialogsData>();
        Bind<DialogsPool>();
        Bind<DialogsStates>();
        Bind<UnblockDialogSystem>().AtStart();
        Bind<DialogValidationService>();
        Bind<DialogSystem>();
        Bind<DialogWindowManager>();
        BindWindow<DialogWindow>("DialogWindow");
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::DialogsInstaller)
