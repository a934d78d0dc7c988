/*
 * Collects what is told of fingers and mouse between frames and makes one state per contact and
 * frame of it. Press, Move, Release and CancelAll queue their news; BeginFrame takes it from the
 * queues, sets phase, position and delta, and lists the contacts that aren't hidden. RestSpot lets
 * places ignore finger presses for a while, which is judged when BeginFrame takes a press.
 */
#include "engine/input/Touches.h"

#include "engine/container/Container.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Camera.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

constexpr Vector2 FarOutside{-10000, -10000};
constexpr float SpotSize = 30;  // pixels that a hand moves between two clicks

Touches::Contact& Touches::Find(int id) {
    for (Contact& contact : _contacts)
        if (contact.touch.Id == id) return contact;
    _contacts.emplace_back().touch.Id = id;
    return _contacts.back();
}

void Touches::Press(int id, Vector2 pixel, Kind kind) { Find(id).told.push_back({Told::Press, pixel, kind}); }
void Touches::Move(int id, Vector2 pixel) {
    if (IsPressed(id)) Find(id).told.push_back({Told::Move, pixel});
}
void Touches::Release(int id) { Find(id).told.push_back({Told::Release, PositionOf(id)}); }

// The newest queued place counts before a frame has taken it, so several mouse moves in one round
// add up in Keys::MoveMouse.
Vector2 Touches::PositionOf(int id) const {
    for (const Contact& contact : _contacts)
        if (contact.touch.Id == id) return contact.told.empty() ? contact.touch.Position : contact.told.back().at;
    return {};
}

// Relies on Press and Move standing before Release and Cancel in their enumeration.
bool Touches::IsPressed(int id) const {
    for (const Contact& contact : _contacts)
        if (contact.touch.Id == id) return contact.told.empty() ? contact.down : contact.told.back().what <= Told::Move;
    return false;
}

// Presses not yet taken vanish without a trace. A finger that still lies on the glass does nothing
// until its next Press, since Move asks IsPressed.
void Touches::CancelAll() {
    for (Contact& contact : _contacts) {
        contact.told.clear();
        if (contact.down) contact.told.push_back({Told::Cancel, FarOutside});
    }
}

// With 0.4 seconds at 10.0, a press at 9.7 makes its place rest until 10.4, and one at 9.5 is
// forgotten.
void Touches::RestSpot(double seconds) {
    const double now = GetWorld().GetClock().Real();
    std::erase_if(_resting, [&](const Rest& each) { return each.until <= now; });
    std::erase_if(_pressed, [&](const auto& each) { return now - each.second.when > seconds; });
    for (const auto& [finger, press] : _pressed) _resting.push_back({press.at, SpotSize, now + seconds});
}
void Touches::RestSpot(const SceneObject& button, double seconds) {
    const Vector2 at = Finger::PlaceOf(button);
    const float size = button.GetRectangle()->Width() / 2 * GetWorld().Get<Interface>().ScaleFactor();
    // A button that the latest touch or hover is already on isn't put to rest.
    if (Distance(_position, at) > size) _resting.push_back({at, size, GetWorld().GetClock().Real() + seconds});
}

bool Touches::IsResting(const Told& press) const {
    const double now = GetWorld().GetClock().Real();
    return press.kind == Kind::Finger && std::any_of(_resting.begin(), _resting.end(), [&](const Rest& each) {
               return now < each.until && Distance(press.at, each.at) <= each.size;
           });
}

void Touches::BeginFrame() {
    // An ended contact stays for the frame in which it ended and goes at the start of the next.
    std::erase_if(_contacts, [](const Contact& contact) { return !contact.down && contact.told.empty(); });
    _listed.clear();
    bool touched = false;
    for (Contact& contact : _contacts) {
        Touch& touch = contact.touch;
        contact.felt = false;
        auto& told = contact.told;
        // A press on a resting place is dropped, and its moves and release with it, as no touch
        // begins with those.
        if (!contact.down) {
            while (!told.empty() && (told.front().what != Told::Press || IsResting(told.front()))) told.pop_front();
            if (told.empty()) continue;
            contact.down = true, contact.kind = told.front().kind;
            if (contact.kind == Kind::Finger) _pressed[touch.Id] = {told.front().at, GetWorld().GetClock().Real()};
            // What else is queued waits for the next frame: a press and release told together give
            // Began now and Ended then.
            touch = {touch.Id, told.front().at, TouchPhase::Began, {}};
            told.pop_front();
        } else {
            // All moves up to the release count as one.
            const Vector2 before = touch.Position;
            for (; contact.down && !told.empty(); told.pop_front()) {
                if (told.front().what == Told::Press) break;  // the next touch with this id
                touch.Position = told.front().at;
                contact.down = told.front().what == Told::Move;
                touch.Phase = told.front().what == Told::Cancel ? TouchPhase::Cancelled : TouchPhase::Ended;
            }
            // Pressed at 5.0 and lifted at 7.0 within 30 pixels, it counts for RestSpot as a press
            // at 7.0; a longer drag keeps the 5.0.
            const auto press = _pressed.find(touch.Id);  // a slow click is one, too
            if (!contact.down && press != _pressed.end() && Distance(press->second.at, touch.Position) < SpotSize)
                press->second.when = GetWorld().GetClock().Real();
            // A cancelled touch has jumped to FarOutside, which must not pass for a drag.
            touch.Delta = touch.Phase == TouchPhase::Cancelled ? Vector2{} : touch.Position - before;
            // Replaces the Ended that the loop above sets for mere moves as well.
            if (contact.down) touch.Phase = touch.Delta == Vector2{} ? TouchPhase::Still : TouchPhase::Moved;
        }
        contact.felt = true;
        if (contact.kind == Kind::Hidden) continue;
        _listed.push_back(touch);
        _position = touch.Position;
        touched = true;
    }
    if (!touched && _hover) _position = *_hover;
}

// An object without a rectangle is placed by the main camera, or at zero if there is none.
Vector2 Finger::PlaceOf(const SceneObject& element) {
    const World& world = element.GetWorld();
    if (const Rectangle* rectangle = element.GetRectangle())
        return element.GetWorld().Get<Interface>().ToScreen(rectangle->Center());
    const Camera* camera = Camera::Main(world);
    return camera ? camera->ToScreen(element.GetTransform().Position()).xy() : Vector2{};
}

}  // namespace engine

SYSTEM(engine::Touches)
