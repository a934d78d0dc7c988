#pragma once
#include "game/actions/activities/AActivity.h"

namespace actions {

// Places what was crafted, a stroke of the hammer each. It is in use from the craft to the last piece. Nothing begins it
// yet.
class Build final : public engine::Extends<AActivity, IActivityNonThing> {
public:
    std::string Icon() const override { return {}; }
    int Priority() const override { return 10000; }
    bool Check() override { return IsUse(); }
    void Act(items::Cell*) override {}
};

}  // namespace actions
