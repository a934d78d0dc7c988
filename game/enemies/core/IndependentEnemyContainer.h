#pragma once
#include "engine/scene/Component.h"

namespace enemies {

// On the object below which all enemies live, with what they leave.
class IndependentEnemyContainer final : public engine::Component {
private:
    void Awake() override;
};

}  // namespace enemies
