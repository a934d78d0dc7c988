#include "game/markers/points/InteractivePointFactoryFacade.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsData.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"

namespace markers {

InteractivePointComponent* InteractivePointFactoryFacade::Create(const InteractivePoint& point,
                                                                 InteractiveTarget& target) {
    const auto prefab = _prefabs.GetPrefab(app::ResourceFolders::Common, _data.InteractivePointPrefab());
    if (!prefab) return nullptr;
    engine::SceneObject& object =
        engine::Instantiate(_container, prefab->Object(), {.Parent = &target.AttachmentPlace().Object()});
    auto* widget = object.Get<InteractivePointComponent>();
    widget->Init(point, target);
    CreatePanel(*widget, widget->FocusedPlace());
    widget->MakeTouchable();
    return widget;
}

APointPanel* InteractivePointFactoryFacade::CreatePanel(InteractivePointComponent& widget,
                                                        engine::SceneObject& parent) {
    const InteractivePoint& point = widget.Point();
    const std::string& name = point.PanelParameter.PrefabName;
    for (const std::string& path : _data.FocusedPanels()) {
        const auto prefab = _resources.Get<engine::Template>(path);
        const auto* panel = prefab ? prefab->Object().Get<APointPanel>() : nullptr;
        if (!panel || panel->FocusedType != point.DbValue.FocusedType) continue;
        if (!name.empty() && name != prefab->Object().Name()) continue;
        APointPanel& made = engine::Instantiate(_container, *panel, {.Parent = &parent});
        made.Set(widget);
        return &made;
    }
    engine::LogError("[InteractivePoint] no panel for " + point.Uid());
    return nullptr;
}

}  // namespace markers

SERVICE(markers::InteractivePointFactoryFacade)
