#include "game/markers/hud/InteractivePointTeleportPanel.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/markers/points/PanelParameter.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/zones/LocationTravelCostsManager.h"
#include "game/world/zones/ZoneSignals.h"

namespace markers {

void InteractivePointTeleportPanel::Inject(TeleportPanelNeeds needs) {
    _needs.emplace(needs);
    needs._costChanged.Listen(this, [this](const std::string&, int) { Refresh(); });
    needs._stamina.ListenChangeStamina({this, [this](craft::StaminaGetValue) { Refresh(); }});
}

void InteractivePointTeleportPanel::Refresh() {
    if (!Point()) return;
    const int cost = _needs->_costs.GetCost(Parameter().Location);
    const craft::StaminaGetValue has = _needs->_stamina.Get();
    _staminaCost->SetText(engine::ToText(cost));
    _staminaCurrent->SetText(
        engine::Format(has.Current < cost ? "<color=#ff5040>{0}</color>/{1}" : "{0}/{1}", has.Current, has.Max));
}

// The gate itself sees to the price, and whether he may pass.
bool InteractivePointTeleportPanel::Press(InteractivePointComponent&) {
    _needs->_used.Fire(Parameter().Location);
    return true;
}

}  // namespace markers

COMPONENT(markers::InteractivePointTeleportPanel)
