#pragma once
#include "engine/scene/Component.h"

namespace world {

// Burns from the first hit, and explodes after a while or after some more.
class BarrelExploding final : public engine::Component {
public:
    void Hit() {}
};

}  // namespace world
