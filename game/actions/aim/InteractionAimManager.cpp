#include "game/actions/aim/InteractionAimManager.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivityAimText.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/aim/InteractionAimPanelManager.h"
#include "game/actions/interactions/Building.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"

namespace actions {

InteractionAimManager::InteractionAimManager(InteractionAimManagerNeeds needs) : InteractionAimManagerNeeds(needs) {
    _activityController.InteractionActivity().Watch(this, &InteractionAimManager::OnInteractionActivityChanged);
}

void InteractionAimManager::OnInteractionActivityChanged(IInteractionActivity* activity) {
    _needChangeState = true;
    // What he needn't aim at leaves the crosshair alone.
    _isInteractionActive = activity && activity->NeedsAim();
    if (!_isInteractionActive) return SetState(InteractionAimState::None);
    if (activity == &_building && _building.Current()) {
        const building::EBuildingType type = _building.Current()->Type();
        if (type == building::EBuildingType::LocationTeleport)
            return SetState(InteractionAimState::None);  // its point tells
        if (type == building::EBuildingType::RecallPoint) {
            _aimText.SetText("Act.Teleport");
            return SetState(InteractionAimState::Teleport);
        }
    }
    _aimText.SetText(*activity);
    SetState(InteractionAimState::Use);
}

void InteractionAimManager::Tick() {
    _panelManager.Cover(_points.IsReading() && !_helperRaycast.IsEnemyTarget());
    _pauseCheck = !_pauseCheck;
    if (!_pauseCheck && !_isInteractionActive) CheckStates();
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
