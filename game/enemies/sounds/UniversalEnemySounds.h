#pragma once
#include "engine/scene/Component.h"

#include <memory>
#include <vector>

namespace engine {
class AudioClip;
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

// The voice of a body.
class UniversalEnemySounds : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_enemySounds)
    void GetHit(bool hardDamage) { Play(hardDamage ? EnemySoundsType::HardDamage : EnemySoundsType::Damage); }

protected:
    engine::AudioSource* GetAudioSource();  // the first one below
    std::shared_ptr<engine::AudioClip> Pick(const std::vector<WeightedClip>& clips) const;

private:
    void Play(EnemySoundsType type);
    std::vector<EnemySoundTypeValue> _enemySounds;
    engine::Random* _random = nullptr;
    engine::Ref<engine::AudioSource> _audio;
};

}  // namespace enemies
