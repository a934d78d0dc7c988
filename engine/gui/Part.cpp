/*
 * Keeps each rectangle's list of enabled parts and passes their changes on to the Interface.
 * Enabling and disabling both ask for all three kinds of update, since a part may affect looks,
 * room and order.
 */
#include "engine/gui/Part.h"

#include "engine/gui/Graphic.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"

#include <algorithm>

namespace engine {

Rectangle& Part::Place() const {
    if (!GetRectangle()) Object().Add<Rectangle>();
    return *GetRectangle();
}

void Part::OnEnable() {
    // In the components' order, whichever was enabled first.
    const auto& order = Object().Components();
    auto place = [&](const Part* part) { return std::find(order.begin(), order.end(), part); };
    auto& parts = Place()._parts;
    // Goes before the first part that comes later on the object, or at the end if there is none.
    parts.insert(std::find_if(parts.begin(), parts.end(), [&](Part* part) { return place(part) > place(this); }), this);
    Repaint();
    Rearrange();
    Reorder();
}

void Part::OnDisable() {
    std::erase(Place()._parts, this);
    Repaint();
    Rearrange();
    Reorder();
}

void Part::Repaint() {
    if (!Running()) return;
    for (Part* part : Place()._parts)
        if (part->_role == Role::Graphic) static_cast<Graphic*>(part)->_dirty = true;
    GetWorld().Get<Interface>().Moved();
}

void Part::Rearrange() {
    // Asks for an active object, not a running part, so a part that is switched off can still
    // cause this.
    if (Object().ActiveInScene()) GetWorld().Get<Interface>().Rearrange(Place());
}

void Part::Reorder() { GetWorld().Get<Interface>().Reorder(); }

}  // namespace engine
