#pragma once
#include "engine/container/Container.h"
#include "game/creatures/managers/IEnemyManager.h"

namespace ads {
class AnalyticsManager;
}
namespace app {
struct AddExperience;
struct EnemyDestroy;
}  // namespace app

namespace creatures {

class CrabBrain;

struct CrabManagerNeeds {
    using FromContainer = void;
    ads::AnalyticsManager& _analytics;
    app::AddExperience& _addExperience;
    app::EnemyDestroy& _enemyDestroy;
};

// Leads a crab, which hunts only once it is hurt.
class CrabManager final : public engine::Implements<>, public IEnemyManager, CrabManagerNeeds {
public:
    explicit CrabManager(CrabManagerNeeds needs);
    ~CrabManager();
    std::string GetUid() const override;
    std::string GetTruncateUid() const override;
    EnemyModel* GetModel() const override { return _model.get(); }
    engine::SceneObject* GetObject() const override { return _obj.Get(); }
    void SetPause(bool isPause) override;
    void Initialiaze(engine::SceneObject& body, std::shared_ptr<EnemyModel> model) override;
    void StartEnemy() override;
    void DoDamage(float damage) override;
    bool IsAggressiveNow() const override { return _isAggressiveNow; }
    void SetAggressiveNow(bool value) override { _isAggressiveNow = value; }
    void Destroy() override;

private:
    std::shared_ptr<EnemyModel> _model;
    engine::Ref<engine::SceneObject> _obj;
    int _id = 0;
    std::unique_ptr<CrabBrain> _brain;
    bool _isAggressiveNow = false;
};

}  // namespace creatures
