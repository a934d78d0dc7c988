/*
 * Declares the signals about buildings, each a type of its own, so that a listener can ask for
 * exactly one.
 */
#pragma once
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace building {
class ConstructionInstance;
}

namespace app {

struct ResetBuilding : engine::Signal<> {};
struct BuildingsChange : engine::Signal<const std::vector<std::string>&> {};
struct ConstructionCreate : engine::Signal<std::string> {};
struct ConstructionDestroy : engine::Signal<building::ConstructionInstance&> {};

}  // namespace app
