#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Walks its object straight towards Destination over the WalkGraph's ground. It does not brake: callers hand it one
// point of a path after the other, and slow it down themselves. Agents keep apart by their radii.
class PathAgent final : public Component {
public:
    Vector3 Destination;
    float MaxSpeed = 3.5f;   // m/s; at 0 it stands still
    float Acceleration = 8;  // m/s²
    float Radius = 0.5f;
    bool Stopped = false;   // stands, and remembers where it was going
    bool CanMove = true;    // else its object is moved by others alone
    bool Turns = true;      // faces where it goes
    float TurnSpeed = 360;  // degrees a second

    Vector3 Velocity() const { return _velocity; }
    bool OnGraph() const { return _onGraph; }

    FIELDS(MaxSpeed, Acceleration, Radius, Turns, TurnSpeed)

private:
    void OnEnable() override;
    void Update() override;
    Vector3 _velocity;
    bool _onGraph = false;
};

}  // namespace engine
