#include "engine/scene/Installer.h"

namespace world {

class LocationAnalyticsSystem;
class LocationsGrids;

class LocationAnalyticsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<LocationsGrids>();
        Bind<LocationAnalyticsSystem>().AtStart();
    }
};

}  // namespace world

INSTALLER_OF("Game", world::LocationAnalyticsInstaller)
