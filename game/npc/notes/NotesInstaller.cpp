#include "game/app/installers/ViewInstallers.h"
#include "game/npc/notes/NotesAddSignal.h"

namespace npc {

class NotesManager;
class NotesWindowManager;
class NotesWindowView;

class NotesInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<NotesAddSignal>();
        Bind<NotesManager>().AtStart();
        Bind<NotesWindowManager>();
        BindWindow<NotesWindowView>("NotesWindow");
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::NotesInstaller)
