#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Particles;
}

namespace world {

// Falls around the player.
class Rain final : public engine::Component {
public:
    FIELDS(_inner, _outer)
    void SetIntensivity(float intensivity);  // 0 to 1

private:
    engine::Ref<engine::Particles> _inner, _outer;  // near him, and far
};

}  // namespace world
