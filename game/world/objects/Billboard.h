#pragma once
#include "engine/scene/Component.h"

namespace engine {
class Transform;
}

namespace world {

// Turns to its target and stays upright.
class Billboard final : public engine::Component {
public:
    FIELDS(_target)
    void Init(engine::Transform* target);

private:
    void Update() override;
    engine::Ref<engine::Transform> _target;
};

}  // namespace world
