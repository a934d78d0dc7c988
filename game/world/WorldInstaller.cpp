#include "game/framework/sounds/SoundSignals.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/flight/RaftAltitudeSet.h"
#include "game/world/flight/TurnSwitcher.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/WorldBorderReached.h"

namespace world {

class AudioListenerHelper;
class AudioPlayer;
class BurnerSwitcherCondition;
class CorrectorPositionForZarrow;
class EnergyUpSwitcherCondition;
class FlyButtonHint;
class FlyButtonManager;
class FlyManager;
class FlyStartSwitcherCondition;
class FlyStartWithTakeoffSwitcherCondition;
class FlyView;
struct ICorrectorPosition;
struct IIndicatorDataSource;
struct ILookAt;
struct ISwitcherCondition;
class IndicatorDataSourceFuel;
class LookAtInZarrow;
class MusicPlayer;
class RepairableSteeringWheelSwitcherCondition;
class StartAltCorrection;
class Sun;
class WorldTimeManager;

class WorldInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<WorldBorderReached, PlayerPlacedOnLocation, menus::RaftAltitudeSet, framework::PlaySoundSignal,
                framework::PlaySoundSignalWithVolume, TurnSwitcher>();
        Bind<IndicatorDataSourceFuel>().As<IIndicatorDataSource>();
        Bind<FlyManager>();
        Bind<FlyButtonManager>();
        Bind<FlyButtonHint>();
        Bind<StartAltCorrection>();
        Bind<BurnerSwitcherCondition>().As<ISwitcherCondition>();
        Bind<EnergyUpSwitcherCondition>().As<ISwitcherCondition>();
        Bind<FlyStartSwitcherCondition>().As<ISwitcherCondition>();
        Bind<FlyStartWithTakeoffSwitcherCondition>();
        Bind<RepairableSteeringWheelSwitcherCondition>().As<ISwitcherCondition>();
        BindInScene<FlyView>();
        BindInScene<AudioPlayer>();
        BindInScene<MusicPlayer>();
        Bind<AudioListenerHelper>();
        Bind<LookAtInZarrow>().As<ILookAt>();
        Bind<CorrectorPositionForZarrow>().As<ICorrectorPosition>();
        Bind<WorldTimeManager>();
        BindInScene<Sun>().AtStart();
    }
};

}  // namespace world

INSTALLER(world::WorldInstaller)
