#pragma once
#include "engine/container/Requests.h"
#include "game/markers/hud/APointPanel.h"

namespace craft {
struct ICraftStaminaManager;
}
namespace engine {
class Text;
}
namespace world {
class LocationTravelCostsManager;
struct TravelCostChanged;
}  // namespace world

namespace markers {

struct InteractiveTeleportUsed;

struct TeleportPanelNeeds {
    using FromContainer = void;
    craft::ICraftStaminaManager& _stamina;
    world::LocationTravelCostsManager& _costs;
    world::TravelCostChanged& _costChanged;
    InteractiveTeleportUsed& _used;
};

// The panel of a gate: where it leads, what the trip costs, and how much stamina the player has.
class InteractivePointTeleportPanel final : public APointPanel {
public:
    void Inject(TeleportPanelNeeds needs);
    FIELDS_AFTER(APointPanel, _staminaCost, _staminaCurrent)

private:
    void Refresh() override;
    bool Press(InteractivePointComponent& point) override;

    engine::Ref<engine::Text> _staminaCost, _staminaCurrent;
    std::optional<TeleportPanelNeeds> _needs;
};

}  // namespace markers
