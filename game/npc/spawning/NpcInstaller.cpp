/*
 * Binds the services for people in the "Game" scene: spawning and its saved points, their dialogs,
 * markers and equipment. The classes are only declared here, so this installer doesn't depend on
 * their headers.
 */
#include "engine/scene/Installer.h"

namespace npc {

class LocationSpawnPointState;
class LocationTeleporterPointState;
class NpcController;
class NpcEquipmentManager;
class NpcMarkerController;
class NpcMarkerQuestHelper;
class NpcSpawnData;
class NpcSpawnState;
class NpcSpawnSystem;

class NpcInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<NpcSpawnData>();
        Bind<NpcSpawnState>();
        Bind<LocationSpawnPointState>();
        Bind<LocationTeleporterPointState>();
        Bind<NpcSpawnSystem>();
        Bind<NpcController>();
        Bind<NpcMarkerController>();
        Bind<NpcMarkerQuestHelper>();
        Bind<NpcEquipmentManager>().AtStart();
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::NpcInstaller)
