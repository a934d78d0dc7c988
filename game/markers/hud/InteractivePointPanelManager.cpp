#include "game/markers/hud/InteractivePointPanelManager.h"

#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFactoryFacade.h"
#include "game/markers/points/InteractivePointFocusValidation.h"

namespace markers {

void InteractivePointPanelManager::LateTick() {
    if (!_view) return;
    InteractivePointComponent* point = _focus.OnHud();
    if (_point.Get() != point || (!point && _panel)) Show(point);
    const engine::Camera* eyes = point ? engine::Camera::Main(_view->GetWorld()) : nullptr;
    if (!eyes) return;
    const engine::Vector2 pixel =
        point->IsCutOff() ? eyes->PictureSize() * 0.5f : eyes->ToScreen(point->GetTransform().Position()).xy();
    _view->PanelsContainer->SetAnchoredPosition(_interface.FromScreen(pixel).xy());
}

void InteractivePointPanelManager::Show(InteractivePointComponent* point) {
    if (_panel) _panel->Object().Destroy();
    _point = point;
    _view->PanelsContainer->Object().SetActive(point);
    _panel = point ? _factory.CreatePanel(*point, _view->PanelsContainer->Object()) : nullptr;
    if (!_panel) return;
    point->ShowsOnHud(*_panel);
    constexpr float belowTheCrosshair = 44;
    engine::Rectangle& sheet = *_panel->GetRectangle();
    sheet.SetPivot({0.5f, 1});
    sheet.SetAnchoredPosition({0, -belowTheCrosshair});
}

}  // namespace markers

COMPONENT(markers::InteractivePointPanel)
SERVICE(markers::InteractivePointPanelManager)
