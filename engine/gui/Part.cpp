#include "engine/gui/Part.h"

#include "engine/gui/Graphic.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"

#include <algorithm>

namespace engine {

void Part::OnEnable() {
    Rectangle* rectangle = GetRectangle();
    if (!rectangle) return;
    // In the components' order, whichever was enabled first.
    const auto& order = Object().Components();
    auto place = [&](const Part* part) { return std::find(order.begin(), order.end(), part); };
    auto& parts = rectangle->_parts;
    parts.insert(std::find_if(parts.begin(), parts.end(), [&](Part* part) { return place(part) > place(this); }), this);
    Repaint();
    Rearrange();
    Reorder();
}

void Part::OnDisable() {
    Rectangle* rectangle = GetRectangle();
    if (!rectangle) return;
    std::erase(rectangle->_parts, this);
    Repaint();
    Rearrange();
    Reorder();
}

void Part::Repaint() {
    if (!Running()) return;
    for (Part* part : GetRectangle()->_parts)
        if (part->_role == Role::Graphic) static_cast<Graphic*>(part)->_dirty = true;
    GetWorld().Get<Interface>().Moved();
}

void Part::Rearrange() {
    if (Object().ActiveInScene()) GetWorld().Get<Interface>().Rearrange(*GetRectangle());
}

void Part::Reorder() { GetWorld().Get<Interface>().Reorder(); }

}  // namespace engine
