#include "engine/scene/Installer.h"
#include "game/creatures/components/MortalEnemyDead.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/monster/MonsterSignals.h"

namespace creatures {

class CheckAggressiveEnemyNear;
class EnemyFabric;
class EnemySpawingManager;
class GeyserGenerator;
class MonsterBanner;
class MonsterManager;
class MonsterRemover;
class MonsterSummoner;
class PlaceForMonster;

class MonsterInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<MonsterSummon, MonsterUnSummon, MonsterDead, MonsterUnderground, MortalEnemyDead, app::EnemyActionDone,
                app::EnemyCreate, app::EnemyDestroy, app::EnemyEscape>();
        Bind<EnemyFabric>();
        Bind<EnemySpawingManager>().AtStart();
        Bind<CheckAggressiveEnemyNear>();
        Bind<PlaceForMonster>();
        Bind<GeyserGenerator>();
        Bind<MonsterBanner>();
        Bind<MonsterManager>();
        Bind<MonsterSummoner>().AtStart();
        Bind<MonsterRemover>().AtStart();
    }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::MonsterInstaller)
