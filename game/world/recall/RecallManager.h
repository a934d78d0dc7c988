#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace app {
class PlayerPositionOnRaft;
}

namespace world {

// The portal between the raft and the ground below it.
class RecallManager final : public engine::Implements<> {
public:
    static inline engine::Global<bool> OnSurface{false, engine::Renew::WithScene};  // he stands on the ground

    explicit RecallManager(app::PlayerPositionOnRaft& onRaft) : _onRaft(onRaft) {}
    void ToSurface() {}
    void ReturnToRaft();            // not through the portal
    void MoveToRecall() {}          // to the portal, on the ground
    void TrySummonRecallPoint() {}  // the portal comes to him

private:
    app::PlayerPositionOnRaft& _onRaft;
};

}  // namespace world
