/*
 * Binds the notes: their signal, their manager and their window. NotesManager listens from its
 * constructor, so it must exist before the first note is found.
 */
#include "game/npc/notes/NotesAddSignal.h"
#include "game/ui/windows/ViewInstallers.h"

namespace npc {

class NotesManager;
class NotesWindowManager;
class NotesWindowView;

class NotesInstaller final : public ui::SimpleBaseMonoInstaller {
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
