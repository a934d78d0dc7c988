#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace actions {
class Building;
struct IActivity;
}  // namespace actions

namespace world {

// The crosshair's button for the portal, beside a UISimpleButton.
class AimTeleportButtonComponent final : public engine::Component {
public:
    void SetActivities(const std::vector<actions::IActivity*>& activities);

private:
    void OnClick();
    actions::Building* _building = nullptr;
};

}  // namespace world
