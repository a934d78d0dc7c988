#pragma once
#include "engine/core/Life.h"
#include "engine/time/Tween.h"

namespace engine {
class Rectangle;
class ScrollView;
}  // namespace engine

namespace shop {

// Leads through a long list of sections, one below the other.
class SectionScroll final : public engine::Trackable {
public:
    void Listen(engine::ScrollView& list, engine::Callback<> onScroll);  // called when the player himself scrolls
    void To(const engine::Rectangle& section, float seconds);            // 0: at once
    void ToTop(float seconds) { Move(1, seconds); }
    // The section begins in the view's upper third, or above it; at the list's end, anywhere in view.
    bool HasReached(const engine::Rectangle& section) const;

private:
    void Move(float to, float seconds);
    float OffsetOf(const engine::Rectangle& section) const;  // of its beginning from the list's
    float Room() const;                                      // how far it can be scrolled
    engine::Ref<engine::ScrollView> _list;
    engine::Tween _scrolling;
};

}  // namespace shop
