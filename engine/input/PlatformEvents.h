#pragma once
#include "engine/scene/World.h"

union SDL_Event;

namespace engine {

class App;

// What the operating system tells, at each frame's start: fingers, mouse and keyboard to Touches and Keys, the rest to
// App.
class PlatformEvents final : public System {
public:
    explicit PlatformEvents(World& world) : System(world) {}

    void Poll();
    void Wait(double seconds);  // until it tells something: for the program's loop while no frame runs

private:
    void BeginFrame() override { Poll(); }
    int Order() const override { return -900; }
    void Take(const SDL_Event& event);
    void TakeFinger(const SDL_Event& event);
    void TakeMouse(const SDL_Event& event);
    void TakeWindow(const SDL_Event& event);
    void ReadLayout();
    App* FindApp() const;                     // none in a bare test world
    Vector2 ToPixel(float x, float y) const;  // from the window's own points, y down
    int FingerOf(std::int64_t id);

    std::vector<std::int64_t> _fingers;  // a finger's place here is its number
    double _clickedAt = -1;              // when the free mouse last pressed
    bool _focused = true, _folded = false, _bared = false, _knowsLayout = false, _writes = false, _captured = false;
};

}  // namespace engine
