#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace worldmap {

struct ILocation;

// Signals of the menu's map.
struct LookAt : engine::Signal<std::string> {};  // a location was tapped
struct ZoomIn : engine::Signal<ILocation&> {};   // the eyes should go there
struct ZoomOut : engine::Signal<> {};            // and back
struct Misclick : engine::Signal<> {};           // a tap on nothing

}  // namespace worldmap
