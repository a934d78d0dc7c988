#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/places/ChangeModeBuilder.h"
#include "game/world/objects/ILookAt.h"

namespace world {

struct LookAtInZarrowNeeds {
    using FromContainer = void;
    app::PlayerLookAt& _playerLookAt;
    app::LockInput& _lockInput;
    building::TransformBinding& _raft;
    building::ChangeModeBuilder& _mode;
    engine::Later& _later;
};

class LookAtInZarrow final : public engine::Implements<ILookAt>, LookAtInZarrowNeeds {
public:
    explicit LookAtInZarrow(LookAtInZarrowNeeds needs) : LookAtInZarrowNeeds(needs) {}
    void Look(engine::Vector3 onRaft, float seconds) override { LookGlobal(_raft.Get().PointToWorld(onRaft), seconds); }
    void LookGlobal(engine::Vector3 point, float seconds) override {
        if (!std::exchange(_mode.IsFirstBuilding, false) && !_mode.IsAutoModeEnable()) return;
        _lockInput.Fire(seconds);
        _playerLookAt.Fire(point, seconds);
        ++_looks;
        _later.In(
            this, seconds, [this] { --_looks; }, engine::Timing::Real);
    }
    bool IsLookNow() const override { return _looks > 0; }

private:
    int _looks = 0;  // under way
};

}  // namespace world

SERVICE(world::LookAtInZarrow)
