#pragma once
#include "game/actions/activities/AActivity.h"
#include "game/actions/body/MoveSignals.h"

namespace loot {
class AbstractResComponentMarker;
}
namespace quests {
class TreasurePickSignals;
}

namespace actions {

class ArmsDrawer;
class HelperRaycast;
class Movement;
class PickUtil;

struct PickWithEmptyHandsNeeds {
    using FromContainer = void;
    ArmsDrawer& _arms;
    HelperRaycast& _helperRaycast;
    Movement& _movement;
    app::AutoMoveToPosition& _autoMove;
    PickUtil& _pickUtil;
    quests::TreasurePickSignals* _treasurePickSignals;
};

// Takes what needs no tool from under the crosshair. What lies too far off he walks up to.
class PickWithEmptyHands final : public engine::Extends<AActivity, IInteractionActivity, IActivityWithCheckItem>,
                                 PickWithEmptyHandsNeeds {
public:
    explicit PickWithEmptyHands(PickWithEmptyHandsNeeds needs);

    std::string Icon() const override { return "UIicon_action_02"; }
    int Priority() const override { return 300; }
    std::string ActionTextForAim() const override { return "Act.Take"; }
    std::string GetUid() const override { return "PickWithItem"; }
    items::ThingUse ItemForPick() const override;
    bool CheckItem() override { return true; }
    bool Check() override;
    bool Mean(engine::SceneObject& thing) override;
    bool Act(items::Cell* cell) override;
    void Disable() override { _isUse = false; }
    bool IsForFist() const override;  // only what lies a step away at most
    bool GoesOn() const override { return true; }

private:
    void ShowPickUp();
    void ReachOut();
    bool IsInReach() const;
    void Pick();

    engine::Ref<loot::AbstractResComponentMarker> _node;  // that he has seen, or reaches for
    app::AutoMoveValue _autoMoveValue;
};

}  // namespace actions
