#pragma once
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

namespace engine {

// A bare world whose clock is turned by hand: for tests of components without a program, content or container.
class TestWorld {
public:
    World& operator*() { return _world; }
    World* operator->() { return &_world; }
    Clock& GetClock() { return _clock; }

    void Frame(double seconds = 1.0 / 60) {
        _clock.Advance(seconds);
        _world.BeginFrame();
        while (_clock.TakeStep()) _world.FixedStep();
        _world.Update();
        _world.Animate();
        _world.LateUpdate();
        _world.EndFrame(false);
    }
    void Frames(int count) {
        while (count-- > 0) Frame();
    }
    void Seconds(double seconds) { Frames(static_cast<int>(seconds * 60 + 0.5)); }

private:
    Clock _clock;
    World _world{_clock};
};

}  // namespace engine
