#pragma once
// The oldest burrower: it walks to a point, and when it gets stuck on the way it is there by the next moment.

#include "game/creatures/dormant/Brains.h"
#include "game/creatures/dormant/Locators.h"
#include "game/creatures/dormant/Mover.h"

namespace engine {
class Random;
}

namespace creatures {

struct IEnemyTargetsManager;

struct IDigController {
    virtual ~IDigController() = default;
    virtual void DigIn() = 0;
    virtual void DigOut() = 0;
};

// Walks; when it hardly gets on it digs in.
class MoverMonster final : public engine::Component, public IMover {
public:
    FIELDS(_speed, _minDistance)
    void Initialize(IMoveController& controller, float speed) override;
    void SetPoint(engine::Vector3 point) override;
    void SetMinDistance(float distance) override { _minDistance = distance; }
    void SetPause(bool isPause) override;
    void StartDig();  // is at its point at once

private:
    void LateUpdate() override;
    void SetMotion(bool inMove);
    float _speed = 1, _minDistance = 1, _distance = 0;
    engine::Ref<IMoveController> _controller;
    engine::Ref<ILocatorController> _locator;
    engine::Ref<IDigController> _digController;
    bool _isInMove = false, _isPause = false, _isNewPoint = false;
    engine::Vector3 _point;
    Pace _pace;
};

// Finds whoever stands on sand.
class MonsterLocator final : public AbstractLocator {
public:
    void Inject(IEnemyTargetsManager& targets, engine::Physics& physics) { _targets = &targets, _physics = &physics; }
    FIELDS_AFTER(AbstractLocator, _stopDistance)

private:
    void Locate() override;
    bool CheckTarget(const IEnemyTarget& target) const;
    float _stopDistance = 0.5f;
    IEnemyTargetsManager* _targets = nullptr;
    engine::Physics* _physics = nullptr;
};

class MonsterBrain final : public SmallBrain, public IDigController {
public:
    MonsterBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model, engine::Random& random);
    bool Damage(float damage) override;
    void DigIn() override;
    void DigOut() override;

private:
    bool HoldsMover(engine::AnimatorId state) const override;
};

}  // namespace creatures
