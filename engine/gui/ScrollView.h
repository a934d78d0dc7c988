#pragma once
#include "engine/core/Signal.h"
#include "engine/gui/PointerEvents.h"

#include <optional>

namespace engine {

class Rectangle;
class ScrollBar;

// Moves its content under a finger or wheel. It clips nothing: a mask on its object does.
class ScrollView : public Component,
                   public IPotentialDrag,
                   public IDragBegin,
                   public IDragMove,
                   public IDragEnd,
                   public IPointerScroll {
public:
    MEMBER_ENUM(Edges, Free, Clamped, Springy)

    Rectangle* Content() const { return _content.Get(); }
    void SetContent(Rectangle* content);
    bool Horizontal() const { return _horizontal; }
    Edges GetEdges() const { return _edges; }
    void SetEdges(Edges edges) { _edges = edges; }

    // (0, 0) is left and bottom, (1, 1) right and top. Content that fits reads (0, 0).
    Vector2 Position() const;
    void SetPosition(Vector2 share);
    void SetHorizontalPosition(float share) { SetPosition({share, Position().y}); }
    void SetVerticalPosition(float share) { SetPosition({Position().x, share}); }
    Vector2 Velocity() const { return _velocity; }  // units a second
    void SetVelocity(Vector2 velocity) { _velocity = velocity; }
    bool IsByHand() const { return _isByHand; }  // a finger, the wheel or a bar moved it last, not code
    Signal<Vector2> Scrolled;                    // once in a frame in which the position changed, by whomever

    void OnPotentialDrag(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;
    void OnScroll(PointerEvent& event) override;
    void Describe(Fields& fields);  // "Content", "Horizontal", "Vertical", "Edges", "HorizontalBar", "VerticalBar"

protected:
    void Start() override;
    void LateUpdate() override;
    void OnDisable() override;

private:
    struct Room {  // in the view's own space
        Rect view, content;
        Vector2 Hidden() const { return content.Size() - view.Size(); }  // how much more there is than shows
    };
    Room Measure() const;
    Vector2 Beyond(const Room& room) const;  // how far the content has left an edge open
    void Shift(Vector2 by);
    Vector2 ToLocal(Vector2 pixel) const;
    void Settle();
    void ShowBars();

    Ref<Rectangle> _content;
    Ref<ScrollBar> _horizontalBar, _verticalBar;
    bool _horizontal = false, _vertical = true, _leads = false, _isByHand = false;
    Ref<PointerEvent> _finger;  // that drags it; others wait until it is gone
    Edges _edges = Edges::Springy;
    Vector2 _rolls;  // what the wheel has still to move
    Vector2 _velocity, _grip, _from, _before, _size;
    std::optional<Vector2> _shown;
};

}  // namespace engine
