#pragma once
#include "engine/container/Container.h"
#include "game/actions/aim/InteractionAimState.h"

namespace markers {
class InteractivePointFocusValidation;
}

namespace actions {

class ActivityAimText;
class ActivityController;
class Building;
class HelperRaycast;
struct IInteractionActivity;
class InteractionAimPanelManager;

struct InteractionAimManagerNeeds {
    using FromContainer = void;
    InteractionAimPanelManager& _panelManager;
    ActivityController& _activityController;
    HelperRaycast& _helperRaycast;
    markers::InteractivePointFocusValidation& _points;
    ActivityAimText& _aimText;
    Building& _building;
    InteractionAimChanged& _interactionAimChanged;
};

// Decides what the crosshair says.
class InteractionAimManager final : public engine::Implements<engine::ITickable>, InteractionAimManagerNeeds {
public:
    explicit InteractionAimManager(InteractionAimManagerNeeds needs);
    void Tick() override;

private:
    void OnInteractionActivityChanged(IInteractionActivity* activity);
    void CheckStates();
    void SetState(InteractionAimState state);

    InteractionAimState _lastState = InteractionAimState::None;
    bool _pauseCheck = false;
    bool _needChangeState = false;  // the same state says something else
    bool _isInteractionActive = false;
};

}  // namespace actions
