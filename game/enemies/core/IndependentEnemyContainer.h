#pragma once
#include "engine/scene/Component.h"

namespace enemies {

// Marks the object below which all enemies are made. What the dead leave lies there, too.
class IndependentEnemyContainer final : public engine::Component {
private:
    void Awake() override;
};

}  // namespace enemies
