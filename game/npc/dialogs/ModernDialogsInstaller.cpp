#include "game/ui/windows/ViewInstallers.h"

namespace quests {
class StatisticsEventsSourceForDialogs;
}

namespace npc {

class ModernDialogListener;
class ModernDialogSmallWindowManager;
class ModernDialogSmallWindowView;
class ModernDialogWindowManager;
class ModernDialogWindowView;
class NarrativeCardShowService;
class NarrativeCardWindow;
class NarrativeCardWindowManager;
class NpcSkeletonService;
struct ModernDialogData;
struct NpcSkeletonDataBase;

class ModernDialogsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<quests::StatisticsEventsSourceForDialogs>();
        Bind<ModernDialogData>();
        Bind<ModernDialogListener>().AtStart();
        Bind<ModernDialogWindowManager>();
        BindDialogsWindow<ModernDialogWindowView>("ModernDialogWindow");
        Bind<ModernDialogSmallWindowManager>();
        BindDialogsWindow<ModernDialogSmallWindowView>("ModernDialogWindowSmall");
        Bind<NpcSkeletonDataBase>();
        Bind<NpcSkeletonService>();

        Bind<NarrativeCardShowService>();
        Bind<NarrativeCardWindowManager>();
        BindInterfaceWindow<NarrativeCardWindow>("NarrativeCard");
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::ModernDialogsInstaller)
