#include "game/ui/windows/WindowLayers.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {

float UiLayer::Width() const { return GetRectangle()->Width(); }
float UiLayer::Height() const { return GetRectangle()->Height(); }
float UiLayer::Scale() const { return GetTransform().LocalScale().x; }
engine::Vector3 UiLayer::Position() const { return GetTransform().Position(); }
engine::Canvas& UiLayer::Canvas() const { return *Get<engine::Canvas>(); }
engine::HitTester& UiLayer::GraphicRaycaster() const { return *Get<engine::HitTester>(); }
void UiLayer::SetVisible(bool visible) {
    Object().GetOrAdd<engine::Group>().SetAlpha(visible ? 1.f : 0.f);
    GraphicRaycaster().SetEnabled(visible);
}
bool UiLayer::IsVisible() const { return GraphicRaycaster().Enabled(); }

void UIHudInterface::Shown(const engine::Component& view) {
    Hidden(view);
    _shown.emplace_back(&view);
}
void UIHudInterface::Hidden(const engine::Component& view) {
    std::erase_if(_shown, [&](auto& each) { return !each || each.Get() == &view; });
}
const engine::Component* UIHudInterface::Top() const {
    for (auto each = _shown.rbegin(); each != _shown.rend(); ++each)
        if (*each && (*each)->Object().ActiveInScene()) return each->Get();
    return nullptr;
}
void UIHudInterface::RestX() const {
    constexpr double onHisWay = 0.6;  // seconds; who taps later has seen that it is gone
    if (const engine::Component* view = Top())
        for (const UISimpleButton* each : view->Object().GetAllBelow<UISimpleButton>())
            if (each->Object().Name() == "Close") GetWorld().Get<engine::Touches>().RestSpot(each->Object(), onHisWay);
}

}  // namespace ui

COMPONENT(ui::UIHudController)
COMPONENT(ui::UIHudInterface)
COMPONENT(ui::UiHudInvisible)
COMPONENT(ui::UIHudDialogs)
COMPONENT(ui::UIHudPerspective)
