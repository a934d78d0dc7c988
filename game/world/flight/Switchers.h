#pragma once
#include "game/actions/activities/AActivity.h"

namespace world {
class AbstractSwitcher;
}

namespace actions {

// Uses the lever that he looks at, from up to 3 m. He sees none yet.
class Switchers final : public engine::Extends<AActivity, IInteractionActivity> {
public:
    std::string GetUid() const override { return "Switchers"; }
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 155; }
    std::string ActionTextForAim() const override { return "Act.Use"; }
    bool Check() override { return false; }
    void Act(items::Cell*) override {}

    bool CheckNow() { return false; }                 // a lever is under the crosshair
    void ActWithCurrent(world::AbstractSwitcher&) {}  // the one that was tapped
};

}  // namespace actions
