#include "engine/scene/Installer.h"

namespace enemies {

class AirshipEncounterData;
class AirshipEncounterResourceSystem;
class AirshipEncounterSystem;
class AirshipEncounterTimerService;
class BigRocketStage;
class SharkStage;

class AirshipEncounterInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<AirshipEncounterData>();
        Bind<AirshipEncounterTimerService>();
        Bind<SharkStage>();
        Bind<BigRocketStage>();
        Bind<AirshipEncounterSystem>().AtStart();
        Bind<AirshipEncounterResourceSystem>().AtStart();
    }
};

}  // namespace enemies

INSTALLER_OF("Game", enemies::AirshipEncounterInstaller)
