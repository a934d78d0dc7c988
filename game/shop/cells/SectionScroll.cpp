#include "game/shop/cells/SectionScroll.h"

#include "engine/gui/Rectangle.h"
#include "engine/gui/ScrollView.h"
#include "engine/scene/World.h"

namespace shop {

void SectionScroll::Listen(engine::ScrollView& list, engine::Callback<> onScroll) {
    _list = &list;
    list.Scrolled.Listen(this, [this, onScroll = std::move(onScroll)](engine::Vector2) {
        if (!_scrolling.Alive() && _list->IsByHand()) onScroll();
    });
}

float SectionScroll::OffsetOf(const engine::Rectangle& section) const {
    return -_list->Content()->PointToLocal(section.Corners()[1]).y;
}
float SectionScroll::Room() const { return _list->Content()->Height() - _list->GetRectangle()->Height(); }

void SectionScroll::To(const engine::Rectangle& section, float seconds) {
    Move(Room() > 0 ? engine::Clamp01(1 - OffsetOf(section) / Room()) : 1, seconds);
}
void SectionScroll::Move(float to, float seconds) {
    _scrolling.Kill();
    _list->SetVelocity({});
    if (seconds <= 0) return _list->SetVerticalPosition(to);
    _scrolling = _list->GetWorld().Get<engine::Tweens>().Number(
        &*_list, _list->Position().y, to, seconds, [this](float share) { _list->SetVerticalPosition(share); });
}

bool SectionScroll::HasReached(const engine::Rectangle& section) const {
    const float passed = 1 - _list->Position().y;
    const float mark = passed > 0.999f ? 1 : 1 / 3.f;  // at the end the last one counts
    return OffsetOf(section) <= passed * Room() + _list->GetRectangle()->Height() * mark;
}

}  // namespace shop
