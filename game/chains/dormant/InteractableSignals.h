#pragma once
#include "engine/core/Signal.h"
#include "game/ui/highlight/UpdateInterfaceTree.h"

#include <string>

namespace chains {

using ui::UpdateInterfaceTree;
struct RegisterInteractable : engine::Signal<std::string /*window*/, std::string /*element*/> {};
struct UnregisterInteractable : engine::Signal<std::string /*window*/, std::string /*element*/> {};
struct SelectComponentNow : engine::Signal<std::string /*"window.element"*/> {};
struct DeselectComponentNow : engine::Signal<std::string /*"window.element"*/> {};

}  // namespace chains
