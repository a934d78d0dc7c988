#pragma once
#include "game/actions/activities/AActivity.h"

namespace actions {

// Calls the portal to where he stands, for craft stamina.
class RecallHook final : public engine::Extends<AActivity, IActivityNonThing> {
public:
    std::string Icon() const override { return "hook_01"; }
    int Priority() const override { return 200; }
    std::string ActionTextForAim() const override { return "Act.Teleport"; }
    bool Check() override { return false; }  // it is in his hands
    void Act(items::Cell*) override {}
};

}  // namespace actions
