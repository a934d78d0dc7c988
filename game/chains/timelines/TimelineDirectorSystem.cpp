#include "game/chains/timelines/TimelineDirectorSystem.h"

#include "engine/container/Service.h"
#include "game/chains/timelines/TimelineSignals.h"

namespace chains {

TimelineDirectorSystem::TimelineDirectorSystem(PlayTimeline& play, TimelineFailed& failed) {
    play.Listen(this, [&failed](const std::string& uid) { failed.Fire(uid); });
}

}  // namespace chains

STAND_IN(chains::TimelineDirectorSystem)
