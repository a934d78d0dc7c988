#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Routine.h"

namespace engine {
class Animator;
class AudioSource;
class Random;
}  // namespace engine

namespace creatures {

// Roars now and then, and rests afterwards. A moment later something rattles far away.
class BigMonstrIdleBehavior final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_animator, _voice, _rattle, _roarCooldown, _roarInterval, _roarChance)

private:
    void OnEnable() override;
    engine::Routine Live();
    engine::Routine Roar();
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::AudioSource> _voice, _rattle;
    float _roarCooldown = 30, _roarInterval = 25;  // seconds
    float _roarChance = 0.4f;                      // 0 to 1
    engine::Random* _random = nullptr;
};

}  // namespace creatures
