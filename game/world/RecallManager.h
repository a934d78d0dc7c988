#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

namespace app {
class PlayerPositionOnRaft;
}

namespace world {

// The way between the raft and the ground, which nobody takes yet.
class RecallManager final : public engine::Implements<> {
public:
    explicit RecallManager(app::PlayerPositionOnRaft& onRaft) : _onRaft(onRaft) {}
    static inline engine::Global<bool> OnSurface{false, engine::Renew::WithScene};
    void ReturnToRaft();
    void MoveToRecall() {}

private:
    app::PlayerPositionOnRaft& _onRaft;
};

}  // namespace world
