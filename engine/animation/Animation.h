#pragma once
// Runs all that moves by itself in the frame's animator phase: timelines, clip players, animators, then what looks and
// aims.

#include "engine/scene/World.h"

#include <algorithm>
#include <array>
#include <vector>

namespace engine {

// A component that moves things each frame while it runs.
class Animated : public Component {
protected:
    enum class Phase { Timelines, Clips, Reflexes };
    explicit Animated(Phase phase) : _phase(phase) {}
    void OnEnable() override;
    void OnDisable() override;

    virtual void Animate(float seconds) = 0;

private:
    friend class Animation;
    Phase _phase;
    bool _posed = false;  // has moved its object since that was shown
};

class Animation final : public System {
public:
    using System::System;

    void Animate() override;
    // What was shown since the animator phase is posed before the picture is drawn.
    void Layout() override;
    int Order() const override { return -100; }  // before the interface is laid out

private:
    friend class Animated;
    void Run(Animated& animated, float seconds);
    // A component that leaves makes a hole in its list, which is closed before the next walk.
    std::array<std::vector<Animated*>, 3> _animated;
};

}  // namespace engine
