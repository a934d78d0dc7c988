#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace engine {
class AudioSource;
}

namespace world {

class FlyManager;

// The fire under the balloon: a pilot flame at rest, a flame that carries in the air, and a roar at each take-off.
class BurnerFlame final : public engine::Component {
public:
    void Inject(FlyManager* flyManager) { _flyManager = flyManager; }  // null in the menu, where the raft always flies
    FIELDS(_flame, _roar)

private:
    void Start() override;
    void Flare();
    void Burn(float size);
    engine::Ref<engine::Transform> _flame;
    engine::Ref<engine::AudioSource> _roar;
    FlyManager* _flyManager = nullptr;
    engine::Tween _change;
};

}  // namespace world
