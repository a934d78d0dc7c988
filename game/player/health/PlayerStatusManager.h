#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class Movement;
}
namespace app {
class GameSettings;
struct CharacteristicChanged;
struct Consume;
struct Damage;
struct EffectDamage;
struct StatisticsAdd;
}  // namespace app
namespace building {
class ReplaceSignals;
}
namespace engine {
class Clock;
}
namespace framework {
struct UnloadLevel;
}

namespace player {

class ArmorDamageReduction;
class PlayerStatus;
struct IHealth;

struct PlayerStatusManagerNeeds {
    using FromContainer = void;
    PlayerStatus& _status;
    app::Consume& _consume;
    app::Damage& _damage;
    app::EffectDamage& _effectDamage;
    app::StatisticsAdd& _onStatisticsAdd;
    app::GameSettings& _settings;
    framework::UnloadLevel& _unLoadLevel;
    app::CharacteristicChanged& _characteristicChanged;
    ArmorDamageReduction& _armorDamageReduction;
    actions::Movement* _body;  // none in a scene without a player
    IHealth& _health;
    building::ReplaceSignals& _replaceSignals;
    engine::Clock& _clock;
};

// What hits the player costs him health, less what his armour and perks take; what he eats begins to work.
class PlayerStatusManager final : public engine::Implements<engine::ITickable, engine::IDisposable>,
                                  PlayerStatusManagerNeeds {
public:
    explicit PlayerStatusManager(PlayerStatusManagerNeeds needs);
    void Tick() override;  // the clocks of the offers to restore hunger and thirst
    void Dispose() override;

private:
    void OnDamage(bool isActiveDamage, const std::string& kind, int amount);
    void OnEffectDamage(const std::string& kind, int amount);
    void PlayHit() const;
    engine::Ref<actions::Movement> _movement;
};

}  // namespace player
