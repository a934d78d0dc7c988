#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <string>
#include <unordered_map>

namespace app {
struct StatisticsAdd;
}
namespace creatures {
class EnemyFabric;
struct MonsterUnderground;
struct PlayerUseWeapon;
}  // namespace creatures
namespace engine {
class SceneObject;
}
namespace items {
struct Item;
class PlayerBackpacksManager;
}  // namespace items

namespace actions {

struct PlayerDoesDamage;
class WeaponModels;
enum class WeaponModelType;

ENUM(EDamageSource, Weapon, Environment)  // a weapon of the player's; or a barrel, a turret

struct DamageValue {
    EDamageSource SourceType = EDamageSource::Weapon;
    std::string Source;  // the weapon's uid, "hand", or what else did it
    float Value = 0;
};

struct DamageManagerNeeds {
    using FromContainer = void;
    creatures::EnemyFabric& _enemyFabric;
    app::StatisticsAdd& _statisticsAdd;
    PlayerDoesDamage& _playerDoesDamage;
    creatures::MonsterUnderground& _monsterUnderground;
    creatures::PlayerUseWeapon& _playerUseWeapon;
    items::PlayerBackpacksManager& _backpacks;
    WeaponModels& _weaponModels;
};

// All damage that isn't done by enemies goes through here.
class DamageManager final : public engine::Implements<>, DamageManagerNeeds {
public:
    explicit DamageManager(DamageManagerNeeds needs);

    // False when nothing took it. The source is told for the environment; a weapon is the one in hand.
    bool DoDamage(engine::SceneObject& target, float damage, EDamageSource type, const std::string& source = {},
                  bool showNumbers = false);
    void AddDamage(engine::SceneObject& target, float damage, EDamageSource type,
                   const std::string& source);                // only notes it
    const DamageValue* GetLastDamageFor(int objectId) const;  // or none

private:
    const items::Item* Held() const;
    std::string GetWeapon() const;
    WeaponModelType GetWeaponType() const;
    bool HurtEnemy(engine::SceneObject& enemy, float damage, bool showNumbers);

    bool _isMonsterUnderground = false;
    std::unordered_map<int, DamageValue> _damages;  // the newest of each
};

}  // namespace actions
