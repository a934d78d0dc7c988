#include "game/app/installers/ViewInstallers.h"

namespace worldmap {

class LocationMapWindowManager;
class LocationsView;
class UiLocationMapView;

class WorldmapInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<LocationMapWindowManager>();
        BindWindow<UiLocationMapView>("LocationMap");
        BindWindow<LocationsView>("LocationsView");
    }
};

}  // namespace worldmap

INSTALLER(worldmap::WorldmapInstaller)
