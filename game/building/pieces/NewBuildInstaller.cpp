/*
 * Registers the building services and signals with the container for the "Game" installer. Apart
 * from BuildSizeUtil, the bound types are only declared here, so this code needs none of their
 * headers. The limits have a method of their own because the order of their bindings matters.
 */
#include "engine/scene/Installer.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/places/BuildSizeUtil.h"

namespace building {

class AddConstructionService;
class AddConstructionSystem;
class BonfireTurretCountLimit;
class BonfireTurretDistanceLimit;
class EnterAnotherObject;
class ExclusionZoneLimit;
class ExtractorExclusionZoneLimit;
class FreeObjectsChecker;
class LimitsManager;
class MaxFloorsLimit;
class NewBuild;
class NewBuildData;
class NewBuildFindConstructionPlace;
class NewBuildPreviewHelper;
class NewBuildPreviewManager;
class NewBuildReplacer;
class NewBuildSettings;
class NewConstructions;
class PreviewRayCaster;
class PreviewTicks;
class SandLimit;
class StartRaftConfiguration;
struct AddConstructionData;

class NewBuildInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<BuildNow, RemoveNow, MoveNow, BuildSizeChanged>();
        Bind<NewBuildData>();
        Bind<NewBuild>();
        Bind<NewBuildPreviewManager>();
        Bind<NewBuildReplacer>();
        // AtStart is set on this binding, on NewBuildFindConstructionPlace and on
        // AddConstructionSystem; the rest go without it.
        Bind<PreviewTicks>().AtStart();
        Bind<NewBuildPreviewHelper>();
        Bind<PreviewRayCaster>();
        Bind<NewBuildFindConstructionPlace>().AtStart();
        Bind<NewConstructions>();
        Bind<NewBuildSettings>();
        Bind<StartRaftConfiguration>();
        Bind<FreeObjectsChecker>();
        Bind<BuildSizeUtil>();
        InstallLimits();
        Bind<AddConstructionData>();
        Bind<AddConstructionService>();
        Bind<AddConstructionSystem>().AtStart();
    }

private:
    void InstallLimits() {  // the first in this order that refuses tells why
        // The manager isn't a limit itself; the order that counts begins below it. If
        // MaxFloorsLimit and SandLimit both refuse a piece, the reason given is that of
        // MaxFloorsLimit, so a new limit's line decides which reasons it hides.
        Bind<LimitsManager>();
        Bind<MaxFloorsLimit>();
        Bind<SandLimit>();
        Bind<ExclusionZoneLimit>();
        Bind<EnterAnotherObject>();
        Bind<BonfireTurretDistanceLimit>();
        Bind<BonfireTurretCountLimit>();
        Bind<ExtractorExclusionZoneLimit>();
    }
};

}  // namespace building

INSTALLER_OF("Game", building::NewBuildInstaller)
