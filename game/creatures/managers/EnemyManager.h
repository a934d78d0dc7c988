#pragma once
#include "engine/container/Container.h"
#include "game/creatures/managers/IEnemyManager.h"

namespace ads {
class AnalyticsManager;
}
namespace app {
struct AddExperience;
struct EnemyCreate;
struct EnemyDestroy;
struct StatisticsAdd;
}  // namespace app
namespace loot {
class DropContainerComponent;
}

namespace creatures {

class MonsterManager;

struct EnemyManagerNeeds {
    using FromContainer = void;
    MonsterManager& _monsterManager;
    ads::AnalyticsManager& _analytics;
    app::AddExperience& _addExperience;
    app::EnemyCreate& _enemyCreate;
    app::EnemyDestroy& _enemyDestroy;
    app::StatisticsAdd& _statisticsAdd;
};

// Runs a creature from the moment it comes until its loot lies there.
class EnemyManager final : public engine::Implements<>, public IEnemyManager, EnemyManagerNeeds {
public:
    explicit EnemyManager(EnemyManagerNeeds needs);
    ~EnemyManager();
    std::string GetUid() const override;
    std::string GetTruncateUid() const override;
    EnemyModel* GetModel() const override { return _model.get(); }
    engine::SceneObject* GetObject() const override { return _obj.Get(); }
    world::LocationInteractionObject* GetLocationInteractionObject() const override { return _sign.Get(); }
    void SetPause(bool isPause) override;
    void Initialiaze(engine::SceneObject& body, std::shared_ptr<EnemyModel> model) override;
    void StartEnemy() override;
    void DoDamage(float damage) override;
    bool IsAggressiveNow() const override { return _isAggressiveNow; }
    void SetAggressiveNow(bool value) override { _isAggressiveNow = value; }
    void Destroy() override;

private:
    void OnDie();
    std::shared_ptr<EnemyModel> _model;
    engine::Ref<engine::SceneObject> _obj;
    int _id = 0;
    engine::Ref<world::LocationInteractionObject> _sign;
    std::unique_ptr<IEnemyController> _brain;  // none for whom nobody has one
    bool _isAggressiveNow = false;
};

}  // namespace creatures
