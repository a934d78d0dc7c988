#include "engine/scene/Installer.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/enemies/turrets/OpenTurret.h"

namespace enemies {

class AddExpForIndependentEnemy;
class DamageByEffectManager;
class EnemyAdditionalParameters;
class IndependentEnemyCollector;
class IndependentEnemyContainer;
class IndependentEnemyDestroyer;
class IndependentEnemyFabric;
class IndependentEnemyRefreshDifficulty;
class IndependentEnemyShowSwitcher;

class IndependentEnemyInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<IndependentEnemyDyed, IndependentEnemyDespawned, HitIndependentEnemyPart, EnemyEffectDamage,
                EnemyDetectTarget, EnemyLoseTarget, app::OpenTurret>();
        BindNew<IndependentEnemyContainer>();
        Bind<IndependentEnemyFabric>();
        Bind<IndependentEnemyCollector>();
        Bind<IndependentEnemyDestroyer>().AtStart();
        Bind<EnemyAdditionalParameters>();
        Bind<AddExpForIndependentEnemy>().AtStart();
        Bind<IndependentEnemyRefreshDifficulty>().AtStart();
        Bind<IndependentEnemyShowSwitcher>();
        Bind<DamageByEffectManager>().AtStart();
    }
};

}  // namespace enemies

INSTALLER_OF("Game", enemies::IndependentEnemyInstaller)
