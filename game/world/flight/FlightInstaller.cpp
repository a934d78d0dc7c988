#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/app/installers/ViewInstallers.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/NotEnoughFuel.h"
#include "game/world/flight/StartAltCorrection.h"

namespace world {

class FlightBarsManager;
class FlightBarsView;
class FlightEnergyManager;
class FlightEnergySaver;
class FlightInterfaceManager;
class FlightInterfaceView;
class FlyCameraManager;
class FlyRotationManager;
class IndicatorDataSourceFlightEnergy;
struct IIndicatorDataSource;
class SteeringWheelManager;

class FlightInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<FlightInterfaceEnable>();
        Bind<FlightManager>().AtStart();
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

engine::Vector3 FlyView::Position() const { return GetTransform().Position(); }
float FlyView::Angle() const { return GetTransform().EulerAngles().y; }

}  // namespace world

COMPONENT(world::AbstractSwitcher)
COMPONENT(world::AbstractSwitcherShower)
COMPONENT(world::FlyView)
STAND_IN(world::FlightManager)
STAND_IN(world::FlyManager)
STAND_IN(world::NotEnoughFuel)
STAND_IN(world::StartAltCorrection)
INSTALLER_OF("Game", world::FlightInstaller)
