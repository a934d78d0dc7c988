#include "game/ui/windows/ViewBindings.h"

#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"

namespace ui {

void* MakeView(engine::Container& container, UiLayer& layer, const std::string& templateName, engine::TypeId view) {
    const auto original = layer.GetWorld().Get<engine::Resources>().Get<engine::Template>("Windows/" + templateName);
    if (!original) {
        const auto children = layer.Object().Children();
        engine::LogError(engine::Format("[{0}]| parrent = {1}, child = {2}. Prefab == null\n", templateName,
                                        layer.Object().Name(), children.empty() ? "" : children.front()->Name()));
        return nullptr;
    }
    engine::SceneObject& object = engine::Instantiate(container, original->Object(),
                                                      engine::Placement{.Parent = &layer.Object(), .Active = false});
    object.SetLayer(layer.Object().Layer());
    for (engine::Component* component : object.Components())
        if (void* found = component->GetType().As(*component, view)) return found;
    engine::LogError("the template Windows/" + templateName + " lacks its view");
    return nullptr;
}

}  // namespace ui
