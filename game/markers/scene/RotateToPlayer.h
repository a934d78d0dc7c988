#pragma once
#include "engine/scene/Component.h"

namespace markers {

// Words and signs that the player can read from wherever he stands.
class RotateToPlayer final : public engine::Component {
private:
    void Start() override;
    void Update() override;
    engine::Ref<engine::Transform> _player;
};

}  // namespace markers
