#pragma once
// Small creatures: each brain finds the parts of its body, and arbitrates between them.

#include "engine/animation/Animator.h"
#include "game/creatures/components/IAttacker.h"
#include "game/creatures/components/IMover.h"
#include "game/creatures/managers/IEnemyManager.h"

namespace creatures {

class AnimatorManager;
class CowardBot;
struct IMortal;
class Persecutor;
class WalkerRandom;

// What the brains of all small creatures share.
class SmallBrain : public engine::Trackable,
                   public IEnemyController,
                   public IAlive,
                   public IMoveController,
                   public ILocatorController,
                   public INavigatorController {
public:
    ~SmallBrain();
    bool Alive() const final { return _alive; }
    void Destroy() override;
    void SetPause(bool isPause) override;
    bool Damage(float damage) override;

    void SetInMove(bool inMove) override;
    void CheckMoveActity() override;
    void SetSpeed(float speed) override;
    void Climb(bool isClimbing, float direction) override;
    void SetPoint(engine::Vector3 point) override;
    bool Locate() const override { return _locate; }
    void SetLocate(bool isLocated) override;
    void SetLocateTarget(IEnemyTarget& target) override;

protected:
    SmallBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model, std::unique_ptr<AnimatorManager> animator);
    virtual bool HoldsMover(engine::AnimatorId state) const;  // it stands while that plays
    engine::SceneObject& _body;
    const std::shared_ptr<EnemyModel> _model;
    const std::unique_ptr<AnimatorManager> _animator;
    IMortal& _mortal;
    IMover& _mover;
    IAttacker& _attacker;
    ILocator* _locator;  // or none
    bool _alive = true, _pause = false, _locate = false;
    engine::AnimatorId _stateAnimator;
};

// Walks about; stands and strikes whoever comes near. Once hurt it sees far.
class SpiderBrain final : public SmallBrain {
public:
    SpiderBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model,
                std::unique_ptr<AnimatorManager> animator);
    bool Damage(float damage) override;

private:
    bool HoldsMover(engine::AnimatorId state) const override;
};

// Comes to within 5 m, and spits.
class SpittingSpiderBrain final : public SmallBrain {
public:
    SpittingSpiderBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model);
    void CheckMoveActity() override;
    void SetLocate(bool isLocated) override;
    void SetLocateTarget(IEnemyTarget& target) override;

private:
    engine::Vector3 _locateTarget;
};

// May lose heart when it is badly hurt.
class BotBrain final : public SmallBrain {
public:
    BotBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model);
    bool Damage(float damage) override;

private:
    CowardBot* _coward;  // or none
};

// Minds its own way until it is hurt; then it hunts for good.
class CrabBrain final : public SmallBrain {
public:
    CrabBrain(engine::SceneObject& body, std::shared_ptr<EnemyModel> model);
    bool Damage(float damage) override;

private:
    WalkerRandom& _walker;
    Persecutor& _persecutor;
};

// By the row's uid; none for whom nobody has written one.
std::unique_ptr<IEnemyController> MakeSmallBrain(engine::SceneObject& body, const std::shared_ptr<EnemyModel>& model);

}  // namespace creatures
