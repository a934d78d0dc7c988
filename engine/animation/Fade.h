#pragma once
// Takes a figure from one motion into another. The difference between the old pose and the new one fades out, still
// moving as it did at first: so only the new motion is worked out, and a blend can break into another at any time.

#include "engine/animation/Motion.h"

namespace engine {

class Fade {
public:
    // Turns the wanted pose into the one to show. A `blend` above 0 begins one of so many seconds.
    void Apply(Pose& wanted, float blend, float seconds);

private:
    struct Turn {
        Vector3 Axis;
        float Angle = 0, Speed = 0;
    };
    Pose _shown, _earlier;
    std::vector<Turn> _turns;
    std::vector<Vector3> _shifts;
    float _length = 0, _time = 0, _lastFrame = 0;
};

}  // namespace engine
