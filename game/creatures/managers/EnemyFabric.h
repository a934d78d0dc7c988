#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/creatures/managers/IEnemyManager.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace app {
class ResourceManager;
struct EnemyDestroy;
struct StatisticsInc;
}  // namespace app
namespace enemies {
class IndependentEnemyContainer;
}
namespace loot {
class DropContainerManager;
}
namespace player {
class ExperienceManager;
}
namespace world {
struct ILocationInteractionsProxy;
}

namespace creatures {

struct IEnemyModels;
class FightPause;
class Managers;
enum class TypeManager;

struct EnemyFabricNeeds {
    using FromContainer = void;
    Managers& _managers;
    player::ExperienceManager& _experienceManager;
    IEnemyModels& _enemy;
    engine::Container& _di;
    app::ResourceManager& _resources;
    app::StatisticsInc& _statisticsInc;
    loot::DropContainerManager& _containerManager;
    app::EnemyDestroy& _enemyDestroy;
    const FightPause& _pause;
    enemies::IndependentEnemyContainer& _enemyContainer;
    world::ILocationInteractionsProxy& _locationInteractionsProxy;
};

// Makes creatures, and finds the manager of a body. One that is dead is known until its body goes.
class EnemyFabric final : public engine::Implements<>, EnemyFabricNeeds {
public:
    explicit EnemyFabric(EnemyFabricNeeds needs) : EnemyFabricNeeds(needs) {}
    // Stands with its feet on the point. None, with a log line, without a row for it.
    IEnemyManager* Create(const std::string& uid, engine::Vector3 point, engine::Vector3 angle);
    void Prepare(const std::string& uid);  // so that the frame in which it comes isn't longer than others
    void Register(engine::SceneObject& body, std::shared_ptr<IEnemyManager> manager);
    void Destroy(engine::SceneObject& body, bool player);  // `player`: it counts as his kill
    void DestroyAllEnemies();

    IEnemyManager* GetManager(const engine::SceneObject& body) const;  // or none
    std::vector<IEnemyManager*> GetManagers() const;                   // as they came
    // The first whose uid contains this, in whatever case; or none.
    IEnemyManager* GetEnemy(const std::string& uid) const;

private:
    std::shared_ptr<IEnemyManager> MakeManager(const std::string& uid) const;
    void MakeLoot(engine::SceneObject& body, const std::string& container);
    std::map<int, std::shared_ptr<IEnemyManager>> _enemies;  // by their bodies' ids
};

}  // namespace creatures
