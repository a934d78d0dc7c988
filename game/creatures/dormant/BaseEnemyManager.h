#pragma once
// An enemy that walks a graph of steps: each is an action of its body, and how that ends chooses the next.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"
#include "engine/scene/Component.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/creatures/managers/IEnemyManager.h"

#include <functional>
#include <vector>

namespace actions {
class DamageView;
}
namespace ads {
class AnalyticsManager;
}
namespace app {
struct AddExperience;
}
namespace engine {
class Animator;
}

namespace creatures {

class EnemyFabric;
ENUM(TypeEndAction, Done, Fail, AddAction)

struct Step {
    int Id = 0;
    int TranstionWhenDone = 0, TranstionWhenFail = 0, TranstionWhenAddAction = 0;  // the next one's id
};

struct IEnemyAct : virtual IPause {
    virtual void SetUid(const std::string& uid) = 0;  // under which it tells its ends
    virtual void Stop() = 0;
};
using Parameters = std::vector<std::string>;
struct IEnemyMove : virtual IEnemyAct {
    virtual void Idle(const Parameters& parameters) = 0;
    virtual void MoveTo(float acceleration) = 0;
};
struct IEnemyAttack : virtual IEnemyAct {
    virtual void MeleeAttack(const Parameters& parameters) = 0;
};

struct BaseEnemyNeeds {
    using FromContainer = void;
    app::EnemyActionDone& _actionDone;
    app::EnemyCreate& _enemyCreate;
    app::EnemyDestroy& _enemyDestroy;
    EnemyFabric& _enemyFabric;
    ads::AnalyticsManager& _analytics;
    app::AddExperience& _addExperience;
};

class BaseEnemyManager : public engine::Implements<>, public IEnemyManager, protected BaseEnemyNeeds {
public:
    explicit BaseEnemyManager(BaseEnemyNeeds needs) : BaseEnemyNeeds(needs) {}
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

protected:
    virtual void ActionStart() = 0;  // the present step
    virtual void OnDie();
    std::vector<Step> _sequence;
    int _markerForSequence = 0;  // the present step's id
    IEnemyMove* _move = nullptr;
    IEnemyAttack* _attack = nullptr;

private:
    void OnActionDone(const std::string& uid, TypeEndAction end);
    std::shared_ptr<EnemyModel> _model;
    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<actions::DamageView> _damageable;
    int _id = 0;
    float _currentHp = 0;
    bool _isAggressiveNow = false, _isAlreadyPlayerKickUs = false, _isDie = false;
};

// Moves by its animator alone: an action is a trigger, and the clip's own event ends it.
class UniversalMove : public engine::Component, public IPause {
public:
    OPERATIONS(EndAnimation)
    void StartAnimation(const std::string& trigger, engine::Callback<> endAnimation);
    void EndAnimation();
    void Stop() { _isStop = true; }  // for good
    void SetPause(bool isPause) override;

private:
    engine::Callback<> _endAnimation;
    bool _isStop = false;
};

// The same for blows, whose clips are heard, too.
class UniversalAttack final : public UniversalMove {
public:
    FIELDS_AFTER(UniversalMove)
    OPERATIONS(EndAnimation, PlaySound)
    void PlaySound(const std::string& clip);
};

}  // namespace creatures
