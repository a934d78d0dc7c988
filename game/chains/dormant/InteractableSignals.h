#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace chains {

struct UpdateInterfaceTree : engine::Signal<> {};  // a window has changed what lies in it
struct RegisterInteractable : engine::Signal<std::string /*window*/, std::string /*element*/> {};
struct UnregisterInteractable : engine::Signal<std::string /*window*/, std::string /*element*/> {};
struct SelectComponentNow : engine::Signal<std::string /*"window.element"*/> {};
struct DeselectComponentNow : engine::Signal<std::string /*"window.element"*/> {};

}  // namespace chains
