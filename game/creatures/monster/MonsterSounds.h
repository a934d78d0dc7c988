#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}

namespace creatures {

class FightPause;
class MonsterAnimatorManager;
struct MonsterSettings;

// The burrower's voice and steps. One sound at a time.
class MonsterSounds final : public engine::Component {
public:
    void Inject(const MonsterSettings& settings, const FightPause& pause, engine::Random& random) {
        _settings = &settings, _pause = &pause, _random = &random;
    }
    void Init(const MonsterAnimatorManager& animator);  // each time that it comes

private:
    void Update() override;
    void Step(const std::vector<std::string>& sounds, float every);
    void Play(const std::string& sound);
    const MonsterSettings* _settings = nullptr;
    const FightPause* _pause = nullptr;
    engine::Random* _random = nullptr;
    engine::Ref<const MonsterAnimatorManager> _animator;
    double _lastStepSound = 0, _nextTimeSound = 0;
};

}  // namespace creatures
