#pragma once
#include "game/actions/activities/AActivity.h"
#include "game/actions/body/MoveSignals.h"

#include <string>
#include <vector>

namespace loot {
struct AbstractResHit;
class ResComponentMarker;
}  // namespace loot
namespace ui {
struct AlertsShow;
}
namespace worldmap {
struct IPickablePool;
}

namespace actions {

class ArmsDrawer;
class Movement;
class PickUtil;

struct SemiAutoPickUpNeeds {
    using FromContainer = void;
    Movement& _movement;
    worldmap::IPickablePool& _pickablePool;
    ArmsDrawer& _arms;
    PickUtil& _pickUtil;
    loot::AbstractResHit& _resHit;
    app::PlayerAStarMoveSignal& _playerAStarMoveSignal;
    ui::AlertsShow& _alertsShow;
};

// Fetches the nearest thing that a hand can take and that he has room for, wherever he looks. His eyes stay there.
// What no way leads to makes room for the next, and isn't offered again before he stands elsewhere.
class SemiAutoPickUp final : public engine::Extends<AActivity, IInteractionActivity>, SemiAutoPickUpNeeds {
public:
    explicit SemiAutoPickUp(SemiAutoPickUpNeeds needs);
    std::string Icon() const override { return "UIicon_auto_01"; }
    int Priority() const override { return 100; }
    std::string GetUid() const override { return "SemiAutoPickUp"; }
    bool NeedsAim() const override { return false; }
    bool HasRoom() const override;
    bool GoesOn() const override { return Next(); }
    void GoOn() override;
    bool Check() override;
    bool Act(items::Cell* cell) override;

private:
    std::vector<loot::ResComponentMarker*> Near() const;
    loot::ResComponentMarker* Next() const;  // while he holds the button
    bool Fetch();
    void Fetch(loot::ResComponentMarker& node);
    void OnCancel();
    void OnArrival();
    void Take();

    engine::Ref<loot::ResComponentMarker> _resComponentMarker;
    std::vector<engine::Ref<loot::ResComponentMarker>> _beyond;  // no way led there
    std::string _kind;                                           // of what he has taken from last
    engine::Vector3 _triedFrom;
    app::PlayerAStarMove _aStarMove;
    bool _isTaking = false;  // he is there
    bool _hasFailed = false;
};

}  // namespace actions
