#pragma once
#include "engine/scene/Component.h"

namespace app {
struct PlayerOutRaft;
}
namespace world {
class FlyView;
}

namespace actions {

struct IFallInsuranceSystem;

// Keeps the player a child of the raft while he is aboard, so that it carries him, and lets go of who has fallen off a
// flying one.
class ManAttacher final : public engine::Component {
public:
    void Inject(world::FlyView& flyView, app::PlayerOutRaft& playerOutRaft, IFallInsuranceSystem& fallInsurance);
    bool IsAttached() const;  // the raft carries him
    bool IsManDown() const;
    void ManDetach();
    void AttachMan();  // unless something else carries him

private:
    void Update() override;
    world::FlyView* _flyView = nullptr;
    IFallInsuranceSystem* _fallInsuranceSystem = nullptr;
    double _nextCheck = 0;
    bool _isPlayerOutRaft = false;
};

}  // namespace actions
