#pragma once
#include "engine/scene/Component.h"

namespace actions {
class ActivityController;
}

namespace world {

// The crosshair's button for the portal, beside a UISimpleButton.
class AimTeleportButtonComponent final : public engine::Component {
public:
    void Inject(actions::ActivityController& activities) { _activities = &activities; }

private:
    void Awake() override;
    void OnClick();
    actions::ActivityController* _activities = nullptr;
};

}  // namespace world
