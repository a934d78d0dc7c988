#pragma once
#include "game/actions/activities/AActivity.h"
#include "game/actions/aim/BeforeHim.h"

namespace app {
struct OnPickupDropContainer;
}
namespace loot {
class GardenBedMarkerAction;
}

namespace actions {

class HelperRaycast;
struct SpecialRefreshInteractionActivities;

struct AtHisFeetNeeds {
    using FromContainer = void;
    BeforeHim _before;
    HelperRaycast& _helperRaycast;
    loot::GardenBedMarkerAction* _gardenBed;
    app::OnPickupDropContainer& _onPickup;
    SpecialRefreshInteractionActivities& _specialRefresh;
};

// Opens the crate, takes the single thing or the skull, or uses the well that the player stands before: whoever runs up
// to it looks over it in the end. Whatever he does look at comes first. Plants and stones nearby are fetched by
// SemiAutoPickUp.
class AtHisFeet final : public engine::Extends<AActivity, IInteractionActivity>, AtHisFeetNeeds {
public:
    explicit AtHisFeet(AtHisFeetNeeds needs) : AtHisFeetNeeds(needs) {}
    std::string Icon() const override { return "UIicon_action_01"; }
    int Priority() const override { return 120; }
    std::string ActionTextForAim() const override;
    std::string GetUid() const override { return "AtHisFeet"; }
    bool Check() override;
    bool Act(items::Cell* cell) override;

private:
    engine::SceneObject* Look() const;
    engine::Ref<engine::SceneObject> _thing;
};

}  // namespace actions
