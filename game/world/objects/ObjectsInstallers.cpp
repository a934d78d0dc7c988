/*
 * Registers services with the container under the name "Game". One installer declares
 * HitByExplosion and binds the barrel service, the other binds the four services for things that
 * drift in the wind.
 */
#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "game/world/objects/HitByExplosion.h"

namespace world {

// Forward declarations are enough, because the bindings below only name these classes.
class BarrelManager;
class EnvironmentMobileData;
class EnvironmentMobileGenerator;
class EnvironmentMobileHitManager;
class EnvironmentMobilePosition;

class BarrelsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<HitByExplosion>();
        Bind<BarrelManager>().AtStart();
    }
};

class EnvironmentMobileInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<EnvironmentMobileHitManager>();
        Bind<EnvironmentMobilePosition>();
        Bind<EnvironmentMobileData>();
        Bind<EnvironmentMobileGenerator>();
    }
};

}  // namespace world

INSTALLER_OF("Game", world::BarrelsInstaller)
INSTALLER_OF("Game", world::EnvironmentMobileInstaller)
