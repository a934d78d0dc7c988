#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

namespace engine {
class Particles;
}

namespace building {

// Chips of wood that fly where a piece was.
class WoodChop final : public engine::Component {
public:
    FIELDS(_chops, _chops2)
    void Show(engine::Vector3 position);

private:
    engine::Ref<engine::Particles> _chops, _chops2;
};

}  // namespace building
