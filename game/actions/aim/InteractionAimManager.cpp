#include "game/actions/aim/InteractionAimManager.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivityAimText.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/aim/InteractionAimPanelManager.h"
#include "game/assembly/interactions/Building.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"

namespace actions {

InteractionAimManager::InteractionAimManager(InteractionAimManagerNeeds needs) : InteractionAimManagerNeeds(needs) {
    _activityController.InteractionActivity().Watch(this, &InteractionAimManager::OnInteractionActivityChanged);
}

void InteractionAimManager::OnInteractionActivityChanged(IInteractionActivity* activity) {
    _needChangeState = true;
    // The crosshair only shows interactions that need aiming.
    _isInteractionActive = activity && activity->NeedsAim();
    _gate.clear();
    if (!_isInteractionActive) return SetState(InteractionAimState::None);
    const auto* used = dynamic_cast<Building*>(activity);
    if (used && used->Current()) {
        const building::EBuildingType type = used->Current()->Type();
        if (type == building::EBuildingType::LocationTeleport) {
            _gate = used->Current()->Building();
            return CheckGate();
        }
        if (type == building::EBuildingType::RecallPoint) {
            _aimText.SetText("Act.Teleport");
            return SetState(InteractionAimState::Teleport);
        }
    }
    _aimText.SetText(*activity);
    SetState(InteractionAimState::Use);
}

void InteractionAimManager::Tick() {
    // A card on the HUD would cut through the crosshair's word, but leaves room for the crosshair.
    const bool speaks = _lastState == InteractionAimState::Use && !ActivityAimText::AIM_TEXT->empty();
    _panelManager.Cover(_points.IsReading() && (speaks || !_points.OnHud()) && !_helperRaycast.IsEnemyTarget());
    _pauseCheck = !_pauseCheck;
    if (!_gate.empty()) CheckGate();
    if (!_pauseCheck && !_isInteractionActive) CheckStates();
}
void InteractionAimManager::CheckGate() {
    if (_points.OnHud()) return SetState(InteractionAimState::None);
    _aimText.SetText(_gate + ".Name");
    SetState(InteractionAimState::Use);
}
void InteractionAimManager::CheckStates() {
    const bool enemy = _helperRaycast.IsEnemyTarget();
    if (_activityController.IsEmptyHand())
        return SetState(enemy ? InteractionAimState::Target : InteractionAimState::None);
    InteractionAimState state = InteractionAimState::WithWeapon;
    const std::string text = ActivityAimText::AIM_TEXT;
    if (_activityController.IsNonThingActivity()) {
        state = InteractionAimState::Use;
        _needChangeState |= text != *ActivityAimText::AIM_TEXT;
    }
    if (enemy) state = _activityController.IsActivityUseNow() ? InteractionAimState::Hit : InteractionAimState::Target;
    SetState(state);
}
void InteractionAimManager::SetState(InteractionAimState state) {
    if (state == _lastState && !_needChangeState) return;
    _lastState = state;
    _needChangeState = false;
    _panelManager.ShowState(state);
    _interactionAimChanged.Fire(state);
}

}  // namespace actions

SERVICE(actions::InteractionAimManager)
