#pragma once
#include "engine/scene/Component.h"

namespace app {
struct PlayerOutRaft;
}
namespace player {
struct IFallInsuranceSystem;
}
namespace world {
class FlyView;
}

namespace actions {

// Keeps the player a child of the raft while he is aboard, so that it carries him, and lets go of who has fallen off a
// flying one.
class ManAttacher final : public engine::Component {
public:
    void Inject(world::FlyView& flyView, app::PlayerOutRaft& playerOutRaft,
                player::IFallInsuranceSystem& fallInsurance);
    bool IsAttached() const;  // the raft carries him
    bool IsManDown() const;
    void ManDetach();
    void AttachMan();  // unless something else carries him

private:
    void Update() override;
    world::FlyView* _flyView = nullptr;
    player::IFallInsuranceSystem* _fallInsuranceSystem = nullptr;
    double _nextCheck = 0;
    bool _isPlayerOutRaft = false;
};

}  // namespace actions
