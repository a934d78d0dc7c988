/*
 * Binds the compass: its panel and manager, the collector, and the three sources of raft, dropped
 * belongings and perk cards. A new source has to be bound here as well to reach the collector.
 */
#include "game/ui/windows/ViewInstallers.h"

namespace markers {

class CompassObjectsCollector;
class CompassPanelManager;
class CompassPanelView;
class ObjectSourceForPerks;
class ObjectSourceForPlayerDrop;
class ObjectsSourceForPlayerRaft;

class CompassInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindWindow<CompassPanelView>("CompassPanel");
        Bind<CompassPanelManager>();
        Bind<CompassObjectsCollector>();
        Bind<ObjectsSourceForPlayerRaft>();
        Bind<ObjectSourceForPlayerDrop>();
        Bind<ObjectSourceForPerks>();
    }
};

}  // namespace markers

INSTALLER_OF("Game", markers::CompassInstaller)
