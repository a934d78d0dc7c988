#include "game/ui/windows/ViewInstallers.h"

namespace worldmap {

class LocationMapWindowManager;
class LocationsView;
class UiLocationMapView;

class WorldmapInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<LocationMapWindowManager>();
        BindWindow<UiLocationMapView>("LocationMap");
        BindWindow<LocationsView>("LocationsView");
    }
};

}  // namespace worldmap

INSTALLER(worldmap::WorldmapInstaller)
