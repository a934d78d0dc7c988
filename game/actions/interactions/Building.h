#pragma once
#include "game/actions/activities/AActivity.h"

namespace building {
struct IUiBuildingComponent;
}

namespace actions {

// Uses the station, turret or portal that he looks at. He sees none yet.
class Building final : public engine::Extends<AActivity, IInteractionActivity> {
public:
    std::string Icon() const override { return {}; }
    int Priority() const override { return 150; }
    std::string GetUid() const override { return "Building"; }
    bool Check() override { return false; }
    void Act(items::Cell*) override {}
    building::IUiBuildingComponent* Current() const { return nullptr; }
};

}  // namespace actions
