#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemySounds.h"

#include <map>
#include <vector>

namespace engine {
class AudioSource;
class Random;
}  // namespace engine

namespace enemies {

struct WeightedClip {
    std::shared_ptr<engine::AudioClip> Clip;
    int Weight = 1;
    FIELDS(Clip, Weight)
};

ENUM(EnemySoundsType, Aggro, Attack, Damage, HardDamage, Death, Fear)

struct EnemySoundTypeValue {
    EnemySoundsType Type = EnemySoundsType::Damage;
    std::vector<WeightedClip> List;
    FIELDS(Type, List)
};

// The voice of an enemy. No sound is heard twice at a time, and none after its death. After a call or a blow the enemy
// may be silent for a while before it calls again.
class UniversalEnemySounds : public engine::Component, public IEnemySounds {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_enemySounds, _pauseAfterCall)
    void PlayAttack() override { Play(EnemySoundsType::Attack); }
    void PlayLocate() override { Play(EnemySoundsType::Aggro); }
    void PlayDeath() override;
    void GetHit(bool hardDamage) override { Play(hardDamage ? EnemySoundsType::HardDamage : EnemySoundsType::Damage); }
    void Fear() override { Play(EnemySoundsType::Fear); }
    std::shared_ptr<engine::AudioClip> GetDeathSound() override { return Get(EnemySoundsType::Death); }

protected:
    engine::AudioSource* GetAudioSource();  // the first one below
    std::shared_ptr<engine::AudioClip> Pick(const std::vector<WeightedClip>& clips) const;

private:
    std::shared_ptr<engine::AudioClip> Get(EnemySoundsType type) const;
    void Play(EnemySoundsType type);
    std::vector<EnemySoundTypeValue> _enemySounds;
    float _pauseAfterCall = 0;  // seconds without another call
    engine::Random* _random = nullptr;
    engine::Ref<engine::AudioSource> _audio;
    std::map<EnemySoundsType, double> _pausesNextSound;  // until when each is heard
    bool _isDead = false;
};

}  // namespace enemies
