/*
 * Connects canvases to the world's Interface, which keeps the list of enabled ones and does the
 * fitting, scaling and hit testing. A canvas is fitted when it wakes or is read, and listed only
 * while enabled.
 */
#include "engine/gui/Canvas.h"

#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"

namespace engine {

void Canvas::Awake() {
    Object().GetOrAdd<HitTester>();
    GetWorld().Get<Interface>().Fit(*this);
}

void Canvas::OnEnable() {
    GetWorld().Get<Interface>().Add(*this);
    Part::OnEnable();
}

void Canvas::OnDisable() {
    GetWorld().Get<Interface>().Remove(*this);
    Part::OnDisable();
}

float Canvas::ScaleFactor() const { return GetWorld().Get<Interface>().ScaleFactor(); }

void Canvas::Describe(Fields& fields) {
    fields.Field("Kind", _kind);
    fields.Field("Order", _order);
    // Writing changes nothing, so it ends here. Reading fills the members without their setters,
    // so the reordering is done by hand.
    if (!fields.Reading()) return;
    Reorder();
    // Parked windows below a canvas that is never awake have their sizes too.
    GetWorld().Get<Interface>().Fit(*this);
}

std::vector<SceneObject*> HitTester::Hits(Vector2 pixel) const {
    const auto* canvas = Get<Canvas>();
    // Without a canvas on the same object there is nothing to hit, and the list is empty.
    return canvas ? GetWorld().Get<Interface>().Hits(pixel, *canvas) : std::vector<SceneObject*>();
}

void SafeArea::OnEnable() {
    if (Rectangle* rectangle = GetRectangle()) rectangle->Fill();  // no desktop has notches
}

void Group::Describe(Fields& fields) {
    fields.Field("Alpha", _alpha);
    fields.Field("Alone", _alone);
}

}  // namespace engine

COMPONENT(engine::Canvas)
COMPONENT(engine::HitTester)
COMPONENT(engine::Group)
COMPONENT(engine::RectangleMask)
COMPONENT(engine::PictureMask)
COMPONENT(engine::SafeArea)
