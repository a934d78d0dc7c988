#pragma once
#include "engine/scene/Component.h"

namespace engine {
class BoxCollider;
}

namespace enemies {

// The trigger in which a turret finds its targets.
class TurretAreaOfEffect : public engine::Component {
public:
    virtual void SetDistance(float distance) = 0;
};

// A box that begins at the turret.
class RectangleAreaOfEffect final : public TurretAreaOfEffect {
public:
    FIELDS_AFTER(TurretAreaOfEffect, _areaCollider)
    void SetDistance(float distance) override;

private:
    engine::Ref<engine::BoxCollider> _areaCollider;
};

}  // namespace enemies
