#pragma once
// Small components that many places use.

#include "engine/physics/Physics.h"

#include <vector>

namespace ui {
struct AlertsShow;
}

namespace world {

// Destroys its object some seconds after that came, unless it was there from the start.
class DestroyAfterSM final : public engine::Component {
public:
    FIELDS(stayTime)

private:
    void Start() override;
    float stayTime = 10;
};

// Slides the pictures of flowing water, by so much a second.
class WaterAnimate final : public engine::Component {
public:
    FIELDS(Texture1Speed, Texture2Speed, BumpMap1Speed, BumpMap2Speed, Distort1Speed)

private:
    void Update() override;
    engine::Vector2 Texture1Speed, Texture2Speed, BumpMap1Speed, BumpMap2Speed, Distort1Speed;
};

// An unseen wall at a raft's edge. Floor that is built beyond it takes it away.
class ColliderBarrier final : public engine::Component, public engine::ITouch {
public:
    void Inject(ui::AlertsShow& alertsShow) { _alertsShow = &alertsShow; }
    FIELDS(_collider, _trigger)

private:
    void Start() override;
    void OnEnter(engine::Collider& other) override;
    void Look(bool first);
    engine::Ref<engine::Collider> _collider, _trigger;  // the wall, and the space before it
    ui::AlertsShow* _alertsShow = nullptr;
};

// Keeps its object equally large, seen from the target.
class PersistentSizeSetter final : public engine::Component {
public:
    FIELDS(_target)

private:
    void Update() override;
    engine::Ref<engine::Transform> _target;
};

}  // namespace world
