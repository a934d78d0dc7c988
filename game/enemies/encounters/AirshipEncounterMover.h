#pragma once
#include "engine/scene/Transform.h"

namespace enemies {

// Flies straight to its target, nose first.
class AirshipEncounterMover : public engine::Component {
public:
    FIELDS(_nose, _speed)  // metres a second
    engine::Transform* Target() const { return _target.Get(); }
    void SetTarget(engine::Transform* target) { _target = target; }
    void Pause(bool isPause) { _isPause = isPause; }

protected:
    void Awake() override;
    void Update() override;
    virtual engine::Vector3 GetMoveDir() const;
    virtual void LookAt();

    engine::Ref<engine::Transform> _nose, _target;
    float _speed = 0;
    bool _isPause = false;
};

// Drifts along, without end.
class SimpleMover final : public engine::Component {
public:
    FIELDS(_velocity)  // metres a second

private:
    void Update() override;
    engine::Vector3 _velocity;
};

}  // namespace enemies
