#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace engine {

// Walks its object straight towards Destination over the WalkGraph's ground, feet on it. It does not brake: callers
// hand it one point of a path after the other, and slow it down themselves. Agents keep apart by their radii, though
// not from where they want to be.
class PathAgent final : public Component {
public:
    Vector3 Destination;    // where it stands, until told otherwise
    float MaxSpeed = 3.5f;  // metres a second; at 0 it stands still
    float Acceleration = 8;
    float Radius = 0.5f;
    bool Stopped = false;   // stands, and remembers where it was going
    bool CanMove = true;    // else others alone move its object
    bool Turns = true;      // faces where it goes
    float TurnSpeed = 360;  // degrees a second
    bool FindsWay = false;  // all of its way by itself, over links too; else only around corners

    Vector3 Velocity() const { return _velocity; }
    bool OnGraph() const { return _onGraph; }

    FIELDS(MaxSpeed, Acceleration, Radius, Stopped, CanMove, Turns, TurnSpeed, FindsWay)

private:
    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
    void Update() override;
    Vector3 Next(Vector3 at);
    Vector3 Aside(Vector3 way, float left) const;
    float _speed = 0, _held = 0;  // _held: others have been in its way for so many seconds
    Vector3 _velocity;
    bool _onGraph = false;
    std::vector<Vector3> _way;  // that it found, to _goal; the next point last
    Vector3 _goal, _passed;
    double _asked = -1;
};

}  // namespace engine
