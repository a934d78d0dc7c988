#include "game/ui/windows/ViewInstallers.h"
#include "game/world/flight/FlightSignals.h"

namespace world {

class FlightBarsManager;
class FlightBarsView;
class FlightEnergyManager;
class FlightEnergySaver;
class FlightEngine;
class FlightInterfaceManager;
class FlightInterfaceView;
class FlightManager;
class FlyCameraManager;
class FlyRotationManager;
class IndicatorDataSourceFlightEnergy;
class NotEnoughFuel;
class SteeringWheelManager;
struct IIndicatorDataSource;

class FlightInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<FlightInterfaceEnable>();
        Bind<FlightManager>().AtStart();
        Bind<FlightEngine>();
        Bind<FlyRotationManager>();
        Bind<FlyCameraManager>();
        Bind<FlightInterfaceManager>();
        BindWindow<FlightInterfaceView>("FlightControl");
        Bind<FlightEnergyManager>();
        Bind<FlightEnergySaver>();
        Bind<IndicatorDataSourceFlightEnergy>().As<IIndicatorDataSource>();
        Bind<FlightBarsManager>();
        BindControllerWindow<FlightBarsView>("FlightBars");
        Bind<NotEnoughFuel>();
        Bind<SteeringWheelManager>();
    }
};

}  // namespace world

INSTALLER_OF("Game", world::FlightInstaller)
