#pragma once
#include "game/actions/activities/AActivity.h"

namespace markers {

class APointPanel;
class InteractivePointFocusValidation;

// Presses the button of the card that is open, in the world or on the HUD.
class CardActivity final : public engine::Extends<actions::AActivity, actions::IInteractionActivity> {
public:
    explicit CardActivity(InteractivePointFocusValidation& points) : _points(points) {}
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 250; }
    std::string GetUid() const override { return "PointCard"; }
    bool IsForFist() const override { return true; }
    bool Check() override;
    bool Act(items::Cell* cell) override;

private:
    InteractivePointFocusValidation& _points;
    engine::Ref<APointPanel> _card;
};

}  // namespace markers
