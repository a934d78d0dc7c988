#pragma once
#include "engine/container/Container.h"
#include "game/actions/aim/InteractionAimState.h"

namespace actions {

class ActivityAimText;
class ActivityController;
class Building;
class HelperRaycast;
struct IInteractionActivity;
class InteractionAimPanelManager;

// Decides what the crosshair says.
class InteractionAimManager final : public engine::Implements<engine::ITickable> {
public:
    InteractionAimManager(InteractionAimPanelManager& panelManager, ActivityController& activityController,
                          HelperRaycast& helperRaycast, ActivityAimText& aimText, Building& building,
                          InteractionAimChanged& changed);
    void Tick() override;

private:
    void OnInteractionActivityChanged(IInteractionActivity* activity);
    void CheckStates();
    void SetState(InteractionAimState state);

    InteractionAimPanelManager& _panelManager;
    ActivityController& _activityController;
    HelperRaycast& _helperRaycast;
    ActivityAimText& _aimText;
    Building& _building;
    InteractionAimChanged& _interactionAimChanged;
    InteractionAimState _lastState = InteractionAimState::None;
    bool _pauseCheck = false;
    bool _needChangeState = false;  // the same state says something else
    bool _isInteractionActive = false;
};

}  // namespace actions
