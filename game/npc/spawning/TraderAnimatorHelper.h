#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Animator;
class Random;
}  // namespace engine

namespace npc {

// On somebody who waits in another pose each time that he appears.
class TraderAnimatorHelper final : public engine::Component {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_animator, _posesAmnt)

private:
    void OnEnable() override;
    engine::Ref<engine::Animator> _animator;
    int _posesAmnt = 1, _currentPose = 0;  // from 1
    engine::Random* _random = nullptr;
};

}  // namespace npc
