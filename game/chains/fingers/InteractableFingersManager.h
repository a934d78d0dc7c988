#pragma once
#include "engine/container/Container.h"
#include "game/chains/fingers/StartedFingersSaver.h"

#include <string>

namespace app {
struct StatisticsHappened;
}
namespace markers {
struct SelectMarkerHint;
}
namespace ui {
class InteractableComponent;
}

namespace chains {
class InteractableView;
class ShowFingersManager;
}  // namespace chains

namespace chains::fingers {

class FingersData;
struct FingerEvents;

struct InteractableFingersManagerNeeds {
    using FromContainer = void;
    app::StatisticsHappened& _statisticsHappened;
    markers::SelectMarkerHint& _selectMarkerHint;
    FingersData& _fingersData;
    InteractableView* _interactableView;
    ShowFingersManager& _guides;
    StartedFingersSaver _started;
};

// Fingers that come and go with what happens, and outlive a restart. They hold nobody up: a guide of the story takes
// their place, and gives it back.
class InteractableFingersManager final : public engine::Implements<engine::IInitializable, engine::ITickable>,
                                         InteractableFingersManagerNeeds {
public:
    explicit InteractableFingersManager(InteractableFingersManagerNeeds needs);
    void Initialize() override;
    void Tick() override;

private:
    void OnStatisticHappened(const std::string& key);
    const FingerEvents* RuleOf(const StartedFinger& started) const;
    void SetShow(StartedFinger& started, bool show);
    engine::Ref<ui::InteractableComponent> _currentInteractable;
};

}  // namespace chains::fingers
