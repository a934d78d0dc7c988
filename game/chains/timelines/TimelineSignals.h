#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace chains {

// Cutscenes, each known by its uid.
struct PlayTimeline : engine::Signal<std::string> {};  // asks for one: it ends, or fails
struct StopAllTimeLines : engine::Signal<> {};
struct TimelineStart : engine::Signal<std::string> {};
struct TimelineEnd : engine::Signal<std::string> {};
struct TimelineFailed : engine::Signal<std::string> {};

}  // namespace chains
