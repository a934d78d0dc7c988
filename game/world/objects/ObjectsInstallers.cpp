#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "game/world/objects/BarrelExploding.h"
#include "game/world/objects/EnvironmentMobileHitManager.h"
#include "game/world/objects/HitByExplosion.h"
#include "game/world/objects/HouseComponent.h"
#include "game/world/objects/WaterMove.h"

namespace world {

class BarrelManager;
class EnvironmentMobileData;
class EnvironmentMobileGenerationProperties;
class EnvironmentMobileGenerator;
class EnvironmentMobilePosition;

class BarrelsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<HitByExplosion>();
        Bind<BarrelManager>();
    }
};

class EnvironmentMobileInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<EnvironmentMobileGenerator>().AtStart();
        Bind<EnvironmentMobileHitManager>();
        Bind<EnvironmentMobileGenerationProperties>();
        Bind<EnvironmentMobilePosition>();
        Bind<EnvironmentMobileData>();
    }
};

const std::string& HouseComponent::Name() const { return _name.empty() ? Object().Name() : _name; }

}  // namespace world

COMPONENT(world::BarrelExploding)
COMPONENT(world::HouseComponent)
COMPONENT(world::WaterMove)
STAND_IN(world::EnvironmentMobileHitManager)
INSTALLER_OF("Game", world::BarrelsInstaller)
INSTALLER_OF("Game", world::EnvironmentMobileInstaller)
