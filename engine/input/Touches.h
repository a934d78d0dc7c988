#pragma once
// The one road of input: whatever presses, a finger, the mouse, a key or a test, is a finger on the screen.
// Places are pixels from the window's lower left corner.

#include "engine/scene/World.h"

#include <deque>
#include <map>
#include <optional>

namespace engine {

ENUM(TouchPhase, Began, Moved, Still, Ended, Cancelled)

struct Touch {
    int Id = 0;
    Vector2 Position;
    TouchPhase Phase = TouchPhase::Began;
    Vector2 Delta;  // movement in this frame
};

class Touches final : public System {
public:
    explicit Touches(World& world) : System(world) {}

    // This frame's, oldest first. One that ended is listed in the frame in which it ends.
    const std::vector<Touch>& All() const { return _listed; }

    // The latest touch, or the mouse; it stays where the touch ended. While a pointer event is handled it is that
    // event's.
    Vector2 PointerPosition() const { return _handled ? *_handled : _position; }

    // Running touches end far outside, without a click.
    void CancelAll();

    // The spot of each finger's latest press takes no other one for so long: what comes to light there isn't meant by the
    // second half of a double click.
    void RestSpot(double seconds);
    // The same for the spot of a button that has vanished before the finger came down on it.
    void RestSpot(const SceneObject& button, double seconds);
    void WakeSpots() { _resting.clear(), _pressed.clear(); }  // what comes now is no double click

    // What Finger and the platform tell. It is felt from the next frame's start on, one phase a frame: a press that was
    // let go at once ends a frame later.
    enum class Kind { Finger, Hidden };  // a hidden one isn't listed, and is lifted without a click
    void Press(int id, Vector2 pixel, Kind kind = Kind::Finger);
    void Move(int id, Vector2 pixel);
    void Release(int id);
    void Hover(std::optional<Vector2> pixel) { _hover = pixel, _hasMouse |= pixel.has_value(); }  // none: it is away
    bool HasMouse() const { return _hasMouse; }  // it moved, and no finger came since
    void LeaveMouse() { _hasMouse = false; }     // for a finger
    void Scroll(Vector2 lines) { _wheel += lines; }
    Vector2 PositionOf(int id) const;  // as last told
    bool IsPressed(int id) const;      // the same
    static constexpr int Mouse = -1;   // its id; fingers count from 0

private:
    friend class PointerEvents;
    void BeginFrame() override;
    int Order() const override { return -300; }

    struct Told {
        enum { Press, Move, Release, Cancel } what;
        Vector2 at;
        Kind kind = Kind::Finger;
    };
    struct Contact {
        Touch touch;
        Kind kind = Kind::Finger;
        bool down = false, felt = false;  // felt: in this frame
        std::deque<Told> told;
    };
    Contact& Find(int id);
    struct Rest {
        Vector2 at;
        float size;
        double until;
    };
    bool IsResting(const Told& press) const;

    std::vector<Contact> _contacts;
    std::vector<Touch> _listed;
    Vector2 _position, _wheel;
    std::optional<Vector2> _hover;  // where the mouse is, nothing pressed
    bool _hasMouse = false;
    struct Pressed {
        Vector2 at;
        double when;
    };
    std::map<int, Pressed> _pressed;  // each finger's latest press
    std::vector<Rest> _resting;
    const Vector2* _handled = nullptr;
};

// A finger moved by code: by tests, and by keys.
//
//     Finger(world).Tap(button);
//     Finger(world, 1).Down(cell), Finger(world, 1).Move(otherCell), Finger(world, 1).Up();
//
// A press, what follows it and the release are felt one frame after the other, beginning with the next.
class Finger {
public:
    explicit Finger(World& world, int id = 0) : _touches(world.Get<Touches>()), _id(id) {}

    void Down(Vector2 pixel) { _touches.Press(_id, pixel); }
    void Down(const SceneObject& element) { Down(PlaceOf(element)); }  // its middle
    void Move(Vector2 pixel) { _touches.Move(_id, pixel); }
    void Move(const SceneObject& element) { Move(PlaceOf(element)); }
    void MoveBy(Vector2 pixels) { Move(_touches.PositionOf(_id) + pixels); }
    void Up() { _touches.Release(_id); }
    void Tap(Vector2 pixel) { Down(pixel), Up(); }
    void Tap(const SceneObject& element) { Tap(PlaceOf(element)); }

    static Vector2 PlaceOf(const SceneObject& element);  // where it is seen, also in the world

private:
    Touches& _touches;
    int _id;
};

}  // namespace engine
