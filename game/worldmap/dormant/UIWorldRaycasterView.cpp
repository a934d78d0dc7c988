#include "game/worldmap/dormant/UIWorldRaycasterView.h"

#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/worldmap/menumap/LocationView.h"
#include "game/worldmap/menumap/MapSignals.h"

namespace worldmap {

void UIWorldRaycasterView::OnPointerClick(engine::PointerEvent& event) {
    constexpr float drag = 10, reach = 1000;  // pixels, metres
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (!eyes || (event.Position - event.PressPosition).Length() > drag) return;
    const engine::Hit hit = GetWorld().Get<engine::Physics>().Ray(eyes->RayThrough(event.PressPosition),
                                                                  {.Length = reach, .Mask = {"Marker"}});
    if (auto* button = hit ? hit.Object()->GetAbove<ui::IWorldButton>() : nullptr) return button->OnClick();
    _misclick->Fire();
    if (const auto* location = hit ? hit.Object()->GetAbove<LocationView>() : nullptr) _lookAt->Fire(location->Uid());
}

}  // namespace worldmap

COMPONENT(worldmap::UIWorldRaycasterView)
