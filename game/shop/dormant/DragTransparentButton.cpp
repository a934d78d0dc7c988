#include "game/shop/dormant/DragTransparentButton.h"

#include "engine/gui/Canvas.h"
#include "engine/scene/ComponentType.h"

namespace shop {

// Another of its kind would hand it back.
template <class Kind>
void DragTransparentButton::HandOn(engine::PointerEvent& event) {
    const auto* canvas = Object().GetAbove<engine::HitTester>();
    if (!canvas) return;
    std::vector<engine::Ref<engine::SceneObject>> below;
    for (engine::SceneObject* each : canvas->Hits(event.Position))
        if (!each->Get<DragTransparentButton>()) below.emplace_back(each);
    for (const auto& each : below)
        if (each) engine::Pass<Kind>(event, *each);
}

}  // namespace shop

COMPONENT(shop::DragTransparentButton)
