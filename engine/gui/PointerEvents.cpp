#include "engine/gui/PointerEvents.h"

#include "engine/container/Container.h"
#include "engine/gui/Interface.h"
#include "engine/input/Keys.h"
#include "engine/input/Touches.h"

#include <algorithm>

namespace engine {
namespace {

constexpr float DragDistance = 10, SteerDistance = 15;  // pixels

float Scale(World& world) { return std::max(1.f, world.Get<Interface>().ScaleFactor()); }

template <class... Kind>
SceneObject* Nearest(SceneObject* from) {
    auto takes = [](const SceneObject& object, auto* kind) {
        const auto handlers = object.GetAll<std::remove_pointer_t<decltype(kind)>>();
        return std::any_of(handlers.begin(), handlers.end(), [](auto* handler) { return TakerOf(*handler); });
    };
    for (SceneObject* object = from; object; object = object->Parent())
        if ((takes(*object, static_cast<Kind*>(nullptr)) || ...)) return object;
    return nullptr;
}

}  // namespace

// Nobody's memory goes before the frame's end, but who is about to go gets nothing more.
Component* TakerOf(IPointerHandler& handler) {
    auto* component = dynamic_cast<Component*>(&handler);
    if (!component || !component->Running() || component->Dying() || !handler.TakesTouches()) return nullptr;
    for (const SceneObject* object = &component->Object(); object; object = object->Parent())
        if (object->Dying()) return nullptr;
    return component;
}

bool PointerEvent::IsNews(const Component& component, const void* kind) {
    const std::pair<const void*, const void*> one(&component, kind);
    if (std::find(_told.begin(), _told.end(), one) != _told.end()) return false;
    _told.push_back(one);
    return true;
}

struct PointerEvents::Pointer {
    std::unique_ptr<PointerEvent> event;
    std::vector<Ref<SceneObject>> inside;  // what it has entered, topmost first
    Ref<SceneObject> click, drag;          // who would take them
    Ref<SceneObject> cover;                // it was pressed on this, which takes no press
    bool dragging = false;
    float strayed = 0;  // pixels, the farthest that it has been from the press

    explicit Pointer(int id) : event(std::make_unique<PointerEvent>()) { event->Id = id; }

    // The event ends with the release: who kept it reads none.
    void Renew() {
        auto next = std::make_unique<PointerEvent>();
        next->Id = event->Id, next->Position = event->Position, next->Entered = event->Entered;
        event = std::move(next);
        click = drag = nullptr;
    }

    void Enter(SceneObject* hit) {
        event->Entered = hit;
        if (hit ? !inside.empty() && inside.front().Get() == hit : inside.empty()) return;
        std::vector<Ref<SceneObject>> now;
        for (SceneObject* object = hit; object; object = object->Parent()) now.emplace_back(object);
        auto lacks = [](const auto& list, const auto& object) {
            return std::find(list.begin(), list.end(), object) == list.end();
        };
        const auto before = std::exchange(inside, now);
        for (const auto& object : before)
            if (object && lacks(now, object)) Pass<IPointerExit>(*event, *object);
        for (const auto& object : now)
            if (object && lacks(before, object)) Pass<IPointerEnter>(*event, *object);
    }

    template <class Kind>
    void Tell(const Ref<SceneObject>& object) {
        const auto entered = event->Entered;  // who hands the event on may change it
        if (object) Pass<Kind>(*event, *object);
        event->Entered = entered;
    }

    void Press(SceneObject* hit) {
        event->PressPosition = event->Position;
        strayed = 0;
        Enter(hit);
        event->Pressed = Nearest<IPointerDown>(hit);
        if (!event->Pressed) event->Pressed = Nearest<IPointerUp>(hit);
        click = Nearest<IPointerClick>(hit);
        drag = Nearest<IDragBegin, IDragMove, IDragEnd>(hit);
        cover = event->Pressed || click || drag ? nullptr : hit;
        Tell<IPointerDown>(event->Pressed);
        Tell<IPotentialDrag>(Nearest<IPotentialDrag>(hit));
    }

    // Who has laid a thumb on a countdown steers as soon as that is gone.
    bool BeginsToSteer() {
        if (!cover.Key() || (cover && cover->ActiveInScene())) return false;
        SceneObject* under = Nearest<IDragAtOnce>(event->Entered.Get());
        if (!under) return false;
        drag = under, cover = nullptr;
        return event->Position != event->PressPosition;
    }
    void Move() {
        strayed = std::max(strayed, Distance(event->Position, event->PressPosition));
        const bool begins = BeginsToSteer();
        if (!drag || (event->Delta == Vector2{} && !begins)) return;
        if (!dragging) {
            const bool atOnce = drag->Get<IDragAtOnce>();
            const float slip = DragDistance * Scale(drag->GetWorld());
            if (!atOnce && Distance(event->Position, event->PressPosition) <= slip) return;
            dragging = true;
            event->Dragged = drag;
            Tell<IDragBegin>(drag);
        }
        Tell<IDragMove>(drag);
    }

    void Roll(Touches& touches, SceneObject* hit) {
        event->Wheel = std::exchange(touches._wheel, {});
        if (event->Wheel != Vector2{}) Tell<IPointerScroll>(Nearest<IPointerScroll>(hit));
    }

    // A thumb that has walked or turned the view doesn't tap, even if it is lifted where it came down.
    bool HasSteered() const {
        return dragging && drag && drag->Get<IDragAtOnce>() && strayed >= SteerDistance * Scale(drag->GetWorld());
    }

    // Where it points to: a tap that has rolled over an edge still means what it came down on.
    Vector2 Meant(const Touch& touch, World& world) const {
        const float farthest = std::max(strayed, Distance(touch.Position, event->PressPosition));
        return farthest <= DragDistance * Scale(world) ? event->PressPosition : touch.Position;
    }

    void Release(SceneObject* hit, bool clicks) {
        Tell<IPointerUp>(event->Pressed);
        clicks &= !HasSteered();
        // A list that was dragged clicks none of its buttons; a cell that was dragged may look at its click itself.
        if (clicks && click && (!dragging || drag == click) && Nearest<IPointerClick>(hit) == click.Get())
            Tell<IPointerClick>(click);
        if (dragging) Tell<IDragEnd>(drag);
        dragging = false;
    }
};

PointerEvents::PointerEvents(World& world) : System(world) {}
PointerEvents::~PointerEvents() = default;

void PointerEvents::BeginFrame() {
    auto& touches = GetWorld().Get<Touches>();
    auto& interface = GetWorld().Get<Interface>();
    bool pressed = false;

    const auto find = [this](int id) {
        return std::ranges::find_if(_pointers, [id](auto& each) { return each->event->Id == id; });
    };

    // Each finger means what is there now, not what another one opens in this frame.
    std::vector<std::pair<Touches::Contact, Ref<SceneObject>>> felt;
    for (const Touches::Contact& contact : touches._contacts) {
        if (!contact.felt) continue;
        const Touch& touch = contact.touch;
        const auto lifted = contact.down ? _pointers.end() : find(touch.Id);
        const Vector2 at = lifted == _pointers.end() ? touch.Position : (*lifted)->Meant(touch, GetWorld());
        felt.emplace_back(contact, touch.Phase == TouchPhase::Cancelled ? nullptr : interface.Hit(at));
    }
    for (const auto& [contact, under] : felt) {
        const Touch& touch = contact.touch;
        pressed |= touch.Id == Touches::Mouse;
        auto found = find(touch.Id);
        if (found == _pointers.end()) found = _pointers.insert(found, std::make_unique<Pointer>(touch.Id));
        Pointer& pointer = **found;

        PointerEvent& event = *pointer.event;
        event._told.clear();
        event.Position = touch.Position;
        event.Delta = touch.Delta;
        touches._handled = &event.Position;
        SceneObject* hit = under && under->ActiveInScene() ? under.Get() : nullptr;
        if (touch.Phase == TouchPhase::Began) {
            GetWorld().Get<Keys>().LeaveWriter(hit);
            pointer.Press(hit);
        } else {
            pointer.Enter(hit);
            if (touch.Phase != TouchPhase::Cancelled) pointer.Move();
        }
        if (touch.Id == Touches::Mouse) pointer.Roll(touches, hit);  // also under what he carries
        if (!contact.down) {
            pointer.Release(hit, touch.Phase == TouchPhase::Ended && contact.kind == Touches::Kind::Finger);
            if (touch.Id == Touches::Mouse)
                pointer.Renew();
            else
                pointer.Enter(nullptr), _pointers.erase(found);
        }
        touches._handled = nullptr;
    }
    if (!pressed) Hover(touches, interface);
}

// A mouse enters and leaves without a press, and its wheel turns.
void PointerEvents::Hover(Touches& touches, Interface& interface) {
    auto mouse =
        std::find_if(_pointers.begin(), _pointers.end(), [](auto& each) { return each->event->Id == Touches::Mouse; });
    if (mouse == _pointers.end()) {
        if (!touches._hover) return;
        mouse = _pointers.insert(mouse, std::make_unique<Pointer>(Touches::Mouse));
    }
    Pointer& pointer = **mouse;
    PointerEvent& event = *pointer.event;
    event._told.clear();
    const Vector2 at = touches._hover.value_or(event.Position);
    event.Delta = at - event.Position;
    event.Position = at;
    touches._handled = &event.Position;
    SceneObject* hit = touches._hover ? interface.Hit(at) : nullptr;
    pointer.Enter(hit);
    pointer.Roll(touches, hit);
    touches._handled = nullptr;
}

}  // namespace engine

SYSTEM(engine::PointerEvents)
