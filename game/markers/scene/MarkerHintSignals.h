#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace markers {

struct SelectMarkerHint : engine::Signal<std::string, bool> {};
struct DeselectAllMarkersHint : engine::Signal<> {};

}  // namespace markers
