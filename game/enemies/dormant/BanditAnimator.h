#pragma once
#include "game/enemies/bandits/IEnemyFxSpawner.h"
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace actions {
class FxSpawner;
}
namespace engine {
class Random;
}

namespace enemies {

// The body of the bandits in this folder.
class BanditAnimator final : public IndependentEnemyAnimator, public IEnemyFxSpawner {
public:
    void Inject(actions::FxSpawner& fxSpawner, engine::Random& random) { _fxSpawner = &fxSpawner, _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator)
    void ShowGetUp() override {}
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;
    void Move(bool isMove, float speed) override;
    void IdleRandom(bool enemyStop) override;
    void ShowAttackStance(bool isShow, bool isMelee) override;
    void ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) override;

private:
    actions::FxSpawner* _fxSpawner = nullptr;
    engine::Random* _random = nullptr;
    bool _isIdle = false;
};

}  // namespace enemies
