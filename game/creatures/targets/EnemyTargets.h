#pragma once
// Things that enemies go for.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"
#include "game/creatures/targets/IEnemyTarget.h"

namespace creatures {

struct EnemyTargetCreate : engine::Signal<IEnemyTarget&> {};

class AbstractEnemyTarget : public engine::Component, public IEnemyTarget {
public:
    bool IsDestroyed() const final { return _isDestroyed; }
    engine::Vector3 GetPosition() const final;  // once it is gone: where it was
    engine::Quaternion GetRotation() const final;
    float GetAngleView() const final { return 60; }
    void ListenOnDestroy(engine::Callback<IEnemyTarget&> onDestroy) final { _onDestroy.Listen(std::move(onDestroy)); }
    float GetSpeed() const final { return _currentSpeed; }

protected:
    void OnDestroy() override;

private:
    void Update() override;
    engine::Signal<IEnemyTarget&> _onDestroy;
    bool _isDestroyed = false;
    engine::Vector3 _lastPosition;
    engine::Quaternion _lastRotation;
    float _currentSpeed = 0;  // metres in the last second
    double _timeToCheck = 0;
};

// What the player throws to draw enemies off: they prefer it to everything.
class BaitEnemyTarget final : public AbstractEnemyTarget {
public:
    EnemyTargetType MyType() const override { return EnemyTargetType::Baits; }
    int Priority() const override;
    bool IsDamageable() const override { return true; }
    void SetHp(int hp) { _hp = hp; }  // so many hits, however hard
    void DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) override;
    void DoEffectDamage(const std::string&, const std::string&) override {}

private:
    int _hp = 1;
};

}  // namespace creatures
