#pragma once
// Views are made from their templates when they are first asked for, inactive, under the layer that the binding names.

#include "engine/scene/Installer.h"
#include "game/ui/windows/WindowLayers.h"

#include <memory>
#include <string>

namespace engine {
class Template;
}

namespace ui {

// The view's object, or none, with a log line, when there is no template.
engine::SceneObject* MakeView(engine::Container& container, UiLayer& layer, const std::string& templateName);

}  // namespace ui
