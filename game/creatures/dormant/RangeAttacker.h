#pragma once
#include "engine/physics/Physics.h"
#include "game/creatures/components/MeleeAttacker.h"

namespace app {
struct Damage;
struct DamageWithPosition;
}  // namespace app

namespace creatures {

// Which row of the table an enemy has.
struct EnemyIndex {
    std::string Uid;
    int Level = 0;
    std::string ToString() const { return Uid + "." + std::to_string(Level); }
    bool operator==(const EnemyIndex&) const = default;
};

// Flies straight on until it meets something, or has gone its way.
class Bullet final : public engine::Component, public engine::ITouch, public IPause {
public:
    void Inject(app::Damage& damage, app::DamageWithPosition& damageWithPosition, const FightPause& pause);
    FIELDS(_hit, _splash)
    void Shoot(float speed, int damage, float maxDistance, EnemyIndex parent);
    void SetPause(bool isPause) override { _pause = isPause; }

private:
    void LateUpdate() override;
    void OnEnter(engine::Collider& other) override;
    void Hit(bool player);
    std::shared_ptr<engine::AudioClip> _hit;
    engine::Ref<engine::SceneObject> _splash;
    app::Damage* _damage = nullptr;
    app::DamageWithPosition* _damageWithPosition = nullptr;
    const FightPause* _rests = nullptr;
    int _currentDamage = 0;
    float _speed = 1, _distance = 0;
    engine::Vector3 _start;
    bool _inEmptiness = true, _pause = false, _end = true;
    EnemyIndex _parent;
};

class RangeAttacker final : public AttackerBase {
public:
    void Inject(engine::Container& container) { _diContainer = &container; }
    FIELDS_AFTER(AttackerBase, _bulletSpeed, _bulletDistance, _bulletPrefab, _firePoint)
    void Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                    bool onIsland) override;
    void SetPause(bool isPause) override;

private:
    void DoAttack() override;
    float _bulletSpeed = 1, _bulletDistance = 15;
    engine::Ref<Bullet> _bulletPrefab;
    engine::Ref<engine::Transform> _firePoint;  // none: where it stands
    std::vector<engine::Ref<Bullet>> _bullets;  // that fly
    EnemyIndex _index;
    engine::Container* _diContainer = nullptr;
};

}  // namespace creatures
