#pragma once
#include "engine/container/Container.h"
#include "game/actions/aim/InteractionAimState.h"

#include <string>

namespace markers {
class InteractivePointFocusValidation;
}

namespace actions {

class ActivityAimText;
class ActivityController;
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
    void CheckGate();
    void SetState(InteractionAimState state);

    InteractionAimState _lastState = InteractionAimState::None;
    bool _pauseCheck = false;
    bool _needChangeState = false;  // the same state says something else
    bool _isInteractionActive = false;
    std::string _gate;  // the place to which a press would lead: the crosshair names it, unless a card does
};

}  // namespace actions
