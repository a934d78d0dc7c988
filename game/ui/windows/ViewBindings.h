#pragma once
// Binds a window's view by its class and template: the first who asks gets one made from content/templates/Windows, inactive,
// under a layer of the scene; everybody after him gets the same. The class need only be known by name.

#include "engine/scene/Installer.h"
#include "game/ui/windows/WindowLayers.h"

#include <string>

namespace ui {

// None, and a log line, for a missing template or one without such a component.
void* MakeView(engine::Container& container, UiLayer& layer, const std::string& templateName, engine::TypeId view);

}  // namespace ui
