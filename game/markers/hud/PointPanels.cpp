#include "game/markers/hud/PointPanels.h"

#include "engine/core/Log.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/assembly/taps/RaycastRules.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsActivationService.h"
#include "game/markers/points/InteractivePointsData.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/markers/points/PanelParameter.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace markers {

bool InteractivePointLorPanel::Press(InteractivePointComponent& point) {
    _points->DeactivatePoint(point.Uid());
    return true;
}

bool InteractivePointLookPanel::Press(InteractivePointComponent&) {
    for (const auto* each : GetWorld().FindAll<InteractivePointLookTarget>())
        if (each->Uid() == Parameter().LookTarget) {
            _lookAt->Fire(each->GetTransform().Position(), _data->LookTime());
            return true;
        }
    engine::LogError("[InteractivePoint] nothing to look at: " + Parameter().LookTarget);
    return false;
}

bool InteractivePointAutoPanel::Press(InteractivePointComponent& point) {
    if (!point.Target()) return false;
    engine::Transform& thing = point.Target()->GetTransform();
    const assembly::RaycastRule* rule = _rules->TryGetRule(thing.Object().Layer());
    if (rule) rule->DoInteractivePointAuto(thing, engine::Distance(_player->Position(), thing.Position()));
    return rule;
}

}  // namespace markers

COMPONENT(markers::InteractivePointTextPanel)
COMPONENT(markers::InteractivePointLorPanel)
COMPONENT(markers::InteractivePointLookPanel)
COMPONENT(markers::InteractivePointAutoPanel)
