/*
 * Registers the signals, tables and services of the airdrops for the "Game" installer.
 */
#include "engine/scene/Installer.h"
#include "game/loot/airdrops/AirdropSignals.h"

namespace loot {

class AirdropAirshipManagerActive;
class AirdropAirshipManagerPassive;
class AirdropContainers;
class AirdropContainerService;
class AirdropManager;
class AirdropSettings;
class AirdropZoneService;

class AirdropInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<AirdropBoxDestroyed, AirdropsStarted, AirdropsEnded>();
        Bind<AirdropSettings>();
        Bind<AirdropContainers>();
        Bind<AirdropZoneService>();
        // Nothing calls this service: it works through the listener set up in its constructor, so
        // it can't wait until somebody asks for it.
        Bind<AirdropContainerService>().AtStart();
        Bind<AirdropAirshipManagerActive>();
        Bind<AirdropAirshipManagerPassive>();
        Bind<AirdropManager>().AtStart();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::AirdropInstaller)
