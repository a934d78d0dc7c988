#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <optional>

namespace app {
struct CharacteristicChanged;
}
namespace engine {
class Clock;
class SceneObject;
}  // namespace engine

namespace creatures {

struct AnxietyChange;
struct AnxietyDrop;
class EnemyFabric;
class FightPause;
class GeyserGenerator;
class MonsterBanner;
struct MonsterDead;
struct MonsterSummon;
struct NoiseSettings;
class PlaceForMonster;

struct MonsterSummonerNeeds {
    using FromContainer = void;
    PlaceForMonster& _placeForMonster;
    EnemyFabric& _enemyFabric;
    GeyserGenerator& _geyserGenerator;
    MonsterBanner& _banner;
    AnxietyChange& _anxietyChange;
    AnxietyDrop& _anxietyDrop;
    app::CharacteristicChanged& _characteristicChanged;
    MonsterDead& _monsterDead;
    MonsterSummon& _onSummon;
    const NoiseSettings& _noise;
    const FightPause& _pause;
    engine::Clock& _clock;
};

// Calls the burrower when it has heard enough: sand rises ahead of the player, and a second later it is there.
// MonsterSummon tells each time that one comes up.
class MonsterSummoner final : public engine::Implements<engine::ITickable>, MonsterSummonerNeeds {
public:
    explicit MonsterSummoner(MonsterSummonerNeeds needs);
    void Tick() override;
    void DecreaseHp(int remaining);  // leaves the present one so much health, and never adds any
    void Reset();                    // it has gone

    static constexpr float ANXIETY_SUMMON = 95;

private:
    struct Summons {
        engine::Vector3 Place;
        engine::Quaternion Rotation;
        double At = 0;
        bool IsPrepared = false;
    };
    void OnAnxietyChange(float anxiety);
    void OnAnxietyDrop();
    void SummonMonster();
    void CreateMonster();
    bool IsLiving() const { return _body && !_isDead; }
    void TellAway();

    engine::Ref<engine::SceneObject> _body;  // of the present one, dead ones too
    bool _isDead = false, _summonMonster = false, _isTold = false;
    std::optional<Summons> _summoning;
};

}  // namespace creatures
