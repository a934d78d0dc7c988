#pragma once
#include "engine/scene/Component.h"

namespace world {

// Sets each child on the ground of its place: the text tells x and z, and as y how far above the ground it lies.
class OnGround final : public engine::Component {
private:
    void Awake() override;
};

}  // namespace world
