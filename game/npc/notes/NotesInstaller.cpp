#include "game/app/installers/ViewInstallers.h"
#include "game/npc/notes/NotesAddSignal.h"

namespace npc {

class NotesInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override { Declare<NotesAddSignal>(); }
};

}  // namespace npc

INSTALLER_OF("Game", npc::NotesInstaller)
