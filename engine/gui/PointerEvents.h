#pragma once
// A component feels fingers by implementing the interfaces below:
//
//     class Cell final : public engine::Component, public engine::IPointerDown, public engine::IDragEnd { ...
//         void OnPointerDown(engine::PointerEvent& event) override;
//
// The topmost element that catches touches is hit. From there upwards, the nearest object with an enabled component for
// an event takes it. Enter and exit go to every object up to the root.
//
//     press                      enter, down, potential drag
//     10 pixels from the press   begin drag, then drag in the same frame
//     later movement             drag, once a frame
//     release                    up (to what took down), click, end drag, exit
//
// A click needs the same object at press and release. It comes also after a drag of that object, not after one that
// another object took.

#include "engine/scene/World.h"

namespace engine {

class Interface;
class Touches;

// One for each finger, from press to release. It stays current: keep it by Ref and read it every frame.
class PointerEvent final : public Trackable {
public:
    int Id = 0;
    Vector2 Position, PressPosition;  // pixels
    Vector2 Delta;                    // movement in this frame
    Vector2 Wheel;
    Ref<SceneObject> Entered;  // the topmost object under the pointer; writable, for those who pass the event on
    Ref<SceneObject> Pressed, Dragged;

    // Each component gets an event as the same kind only once, however often it is passed on.
    bool IsNews(const Component& component, const void* kind);

private:
    friend class PointerEvents;
    std::vector<std::pair<const void*, const void*>> _told;
};

// What implements one of these catches touches with the image or text on its object, unless told otherwise.
struct IPointerHandler {
    virtual ~IPointerHandler() = default;
    virtual bool TakesTouches() const { return true; }  // false: they go to what lies under and around it
};

struct IPointerEnter : virtual IPointerHandler {
    virtual void OnPointerEnter(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerEnter::OnPointerEnter;
};
struct IPointerExit : virtual IPointerHandler {
    virtual void OnPointerExit(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerExit::OnPointerExit;
};
struct IPointerDown : virtual IPointerHandler {
    virtual void OnPointerDown(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerDown::OnPointerDown;
};
struct IPointerUp : virtual IPointerHandler {
    virtual void OnPointerUp(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerUp::OnPointerUp;
};
struct IPointerClick : virtual IPointerHandler {
    virtual void OnPointerClick(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerClick::OnPointerClick;
};
struct IPotentialDrag : virtual IPointerHandler {
    virtual void OnPotentialDrag(PointerEvent& event) = 0;
    static constexpr auto Method = &IPotentialDrag::OnPotentialDrag;
};
struct IDragBegin : virtual IPointerHandler {
    virtual void OnBeginDrag(PointerEvent& event) = 0;
    static constexpr auto Method = &IDragBegin::OnBeginDrag;
};
struct IDragMove : virtual IPointerHandler {
    virtual void OnDrag(PointerEvent& event) = 0;
    static constexpr auto Method = &IDragMove::OnDrag;
};
struct IDragEnd : virtual IPointerHandler {
    virtual void OnEndDrag(PointerEvent& event) = 0;
    static constexpr auto Method = &IDragEnd::OnEndDrag;
};
struct IPointerScroll : virtual IPointerHandler {
    virtual void OnScroll(PointerEvent& event) = 0;
    static constexpr auto Method = &IPointerScroll::OnScroll;
};
// Beside drag handlers: the drag begins with the first movement, and from 15 pixels on there is no click.
struct IDragAtOnce : virtual IPointerHandler {};
// On a cover that hands touches on: a key reaches what lies below, too.
struct IHandsOn : virtual IPointerHandler {
    virtual SceneObject* Below(Vector2 pixel) const = 0;
};

// The handler as a component; none while it gets nothing: switched off, or about to be destroyed with all above it.
Component* TakerOf(IPointerHandler& handler);

// Hands an event on, as any kind: a click may go on as down and up. False when nobody took it.
template <class Kind>
bool Pass(PointerEvent& event, Kind& handler) {
    const Component* component = TakerOf(handler);
    if (!component) return false;
    if (!event.IsNews(*component, &Kind::Method)) return true;
    try {
        (handler.*Kind::Method)(event);
    } catch (...) {
        ReportException(typeid(handler).name(), std::current_exception());
    }
    return true;
}
template <class Kind>  // to all its handlers on the object, in component order
bool Pass(PointerEvent& event, const SceneObject& object) {
    bool taken = false;
    std::vector<Ref<Kind>> handlers;  // one may end another
    for (Kind* handler : object.GetAll<Kind>()) handlers.emplace_back(handler);
    for (auto& handler : handlers)
        if (handler) taken |= Pass<Kind>(event, *handler);
    return taken;
}
template <class Kind>  // to all its handlers on every ancestor, nearest first, up to the root
bool PassUp(PointerEvent& event, const SceneObject& from) {
    bool taken = false;
    std::vector<Ref<SceneObject>> road;
    for (SceneObject* object = from.Parent(); object; object = object->Parent()) road.emplace_back(object);
    for (auto& object : road)
        if (object) taken |= Pass<Kind>(event, *object);
    return taken;
}

// Turns what the fingers did into events for components, at the frame's start.
class PointerEvents final : public System {
public:
    explicit PointerEvents(World& world);
    ~PointerEvents() override;

private:
    void BeginFrame() override;
    int Order() const override { return 1000; }
    void Hover(Touches& touches, Interface& interface);
    struct Pointer;
    std::vector<std::unique_ptr<Pointer>> _pointers;
};

}  // namespace engine
