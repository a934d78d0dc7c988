#pragma once
#include "engine/scene/Component.h"

namespace actions {
class Building;
}

namespace world {

// The crosshair's button for the portal, beside a UISimpleButton.
class AimTeleportButtonComponent final : public engine::Component {
public:
    void Inject(actions::Building& building) { _building = &building; }

private:
    void Awake() override;
    void OnClick();
    actions::Building* _building = nullptr;
};

}  // namespace world
