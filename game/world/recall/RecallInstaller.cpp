#include "game/ui/windows/ViewInstallers.h"
#include "game/world/recall/RecallSignals.h"

namespace world {

class RecallButtonManager;
class RecallButtonView;
class RecallGate;
class RecallManager;
class RecallSaver;
class RecallSettings;

class RecallInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<recall::Enable, recall::Use>();
        Bind<RecallManager>();
        Bind<RecallSaver>();
        Bind<RecallGate>();
        Bind<RecallSettings>();
        BindControllerWindow<RecallButtonView>("RecallButton");
        Bind<RecallButtonManager>().AtStart();
    }
};

}  // namespace world

INSTALLER_OF("Game", world::RecallInstaller)
