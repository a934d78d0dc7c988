/*
 * Binds the treasure services and the treasure window for the game.
 */
#include "game/loot/nodes/ResHitSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace loot {

// Declarations are enough for the bindings below, so the headers of these classes are not needed
// here.
class TreasureDayTimerManager;
class TreasureMainWindowStarter;
class TreasureReceiver;
class TreasuresCollector;
class TreasuresCreator;
class TreasuresMainWindowManager;
class TreasuresMainWindowView;

class TreasuresInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        // The creator and the collector both take this signal as a need.
        Declare<TreasureResHit>();
        Bind<TreasuresCreator>();
        Bind<TreasuresCollector>();
        // The receiver and the day timer hook themselves to signals in their constructors, so they
        // must exist before anybody asks for them.
        Bind<TreasureReceiver>().AtStart();
        Bind<TreasureDayTimerManager>().AtStart();
        Bind<TreasureMainWindowStarter>().AtStart();
        Bind<TreasuresMainWindowManager>();
        BindInterfaceWindow<TreasuresMainWindowView>("TreasuresMainWindow");
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::TreasuresInstaller)
