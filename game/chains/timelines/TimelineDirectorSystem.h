#pragma once
#include "engine/container/Container.h"

#include <string>

namespace chains {

struct PlayTimeline;
struct TimelineFailed;

// Plays the cutscenes of a place. There are none yet: each fails at once, and its chain goes on.
class TimelineDirectorSystem final : public engine::Implements<> {
public:
    TimelineDirectorSystem(PlayTimeline& play, TimelineFailed& failed);
    bool CanStart(const std::string&) const { return true; }
};

}  // namespace chains
