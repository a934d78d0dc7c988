#pragma once
// The fences of a place, one within the other: triggers that hear of the player.

#include "engine/physics/Physics.h"
#include "game/world/places/IWorldBorder.h"

namespace actions {
class Movement;
}
namespace app {
struct PlayerLookAt;
struct PlayerOutRaft;
}  // namespace app
namespace ui {
struct AlertsShow;
}

namespace world {

class FlyView;
struct WorldBorderReached;

// Wakes a second after its place has come.
class AbstractWorldBorder : public engine::Component, public engine::ITouch, public IWorldBorder {
public:
    void Inject(actions::Movement& movement) { _movement = &movement; }
    void Activate(bool on) override;
    void Describe(engine::Fields&) {}

protected:
    void Start() override { Activate(true); }
    void OnEnter(engine::Collider& other) final;
    void OnStay(engine::Collider& other) final;
    virtual void Enter() {}
    virtual void Stay() {}

    actions::Movement* _movement = nullptr;
    bool _isActivate = false;
};

// Turns the player round when he walks out of the place.
class WorldBorderAlertCollider final : public AbstractWorldBorder {
public:
    void Inject(app::PlayerLookAt& playerLookAt, ui::AlertsShow& alertsShow);
    using FieldsBase = AbstractWorldBorder;
    void Describe(engine::Fields&) {}

private:
    void Enter() override;
    app::PlayerLookAt* _playerLookAt = nullptr;
    ui::AlertsShow* _alertsShow = nullptr;
};

// Only warns, at most every three seconds, and nobody who flies back in.
class WorldBorderAlertTrigger final : public engine::Component, public engine::ITouch {
public:
    void Inject(ui::AlertsShow& alertsShow, actions::Movement& movement, FlyView& raft) {
        _alertsShow = &alertsShow, _movement = &movement, _raft = &raft;
    }

private:
    void Awake() override;
    void OnEnter(engine::Collider& other) override;
    const actions::Movement* _movement = nullptr;
    const FlyView* _raft = nullptr;
    ui::AlertsShow* _alertsShow = nullptr;
    double _pause = 0;
};

// The band in which the countdown runs.
class WorldBorderTimerExit final : public AbstractWorldBorder {
public:
    using FieldsBase = AbstractWorldBorder;
    void Describe(engine::Fields&) {}

private:
    void Stay() override;
    void Update() override;
    void OnDisable() override;
    double _lastStay = -1;
};

// The end of the sky: the raft goes no farther, and the map opens.
class WorldBorderExitFromScene final : public AbstractWorldBorder {
public:
    void Inject(WorldBorderReached& worldBorderReached, FlyView& raft) {
        _worldBorderReached = &worldBorderReached, _raft = &raft;
    }
    using FieldsBase = AbstractWorldBorder;
    void Describe(engine::Fields&) {}

private:
    void Stay() override;
    WorldBorderReached* _worldBorderReached = nullptr;
    const FlyView* _raft = nullptr;
};

// An unseen wall that stops the player on foot. The raft passes through it.
class WalkersWall final : public engine::Component {
public:
    void Inject(app::PlayerOutRaft& playerOutRaft, actions::Movement& movement);
    FIELDS(_wall)

private:
    void Start() override;
    actions::Movement* _movement = nullptr;
    engine::Ref<engine::SceneObject> _wall;
};

}  // namespace world
