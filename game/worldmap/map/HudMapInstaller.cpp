#include "game/ui/windows/ViewInstallers.h"
#include "game/worldmap/map/QuestMarkerSignals.h"

namespace shop {
class RedMarkerForShop;
}
namespace world {
class LocationInteractionsProxy;
}

namespace worldmap {

class LocationMapManager;
class MapGlobalMarkerGetter;
class MapManager;
class MapPanelManager;
class MinimapPanelView;
class PickablePool;
class PoolManager;
class ToolTargetPool;

class HudMapInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<shop::RedMarkerForShop>();
        Bind<LocationMapManager>().AtStart();
        Bind<MapManager>().AtStart();
        Bind<MapPanelManager>();
        BindWindow<MinimapPanelView>("MinimapPanel");
        Bind<MapGlobalMarkerGetter>();
        Declare<AddedQuestMarker, RemovedQuestMarker>();
        Bind<world::LocationInteractionsProxy>().Unnamed();
        Bind<PickablePool>();
        Bind<ToolTargetPool>();
        Bind<PoolManager>().Unnamed();
    }
};

}  // namespace worldmap

INSTALLER_OF("Game", worldmap::HudMapInstaller)
