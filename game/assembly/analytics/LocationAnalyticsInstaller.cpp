#include "engine/scene/Installer.h"

namespace assembly {

class LocationAnalyticsSystem;
class LocationsGrids;

class LocationAnalyticsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<LocationsGrids>();
        Bind<LocationAnalyticsSystem>().AtStart();
    }
};

}  // namespace assembly

INSTALLER_OF("Game", assembly::LocationAnalyticsInstaller)
