#include "game/world/flight/OwnSlider.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"

namespace world {

engine::Vector2 OwnSlider::Measure() {
    if (!_size) _size = GetRectangle()->Size();
    return *_size;
}
void OwnSlider::SetHorizontal(float part) { GetRectangle()->SetWidth(Measure().x * part); }

}  // namespace world

COMPONENT(world::OwnSlider)
