#pragma once
#include "engine/container/Requests.h"
#include "game/chains/timelines/ATimelineDirector.h"

#include <string>
#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace ui {
class WindowsController;
}
namespace world {
struct MapLocationCreated;
struct MapLocationUnload;
}  // namespace world

namespace chains {

class SceneTimelineDataService;
class TimelineSkipWindowManager;
struct PlayTimeline;
struct StopAllTimeLines;
struct TimelineFailed;
struct TimelineStart;

struct TimelineDirectorSystemNeeds {
    using FromContainer = void;
    engine::All<ITimelineDirector> _timelineDirectors;
    SceneTimelineDataService& _data;
    ui::WindowsController& _windows;
    app::StatisticsHappened& _statisticsHappened;
    world::MapLocationCreated& _locationCreated;
    world::MapLocationUnload& _locationUnload;
    PlayTimeline& _play;
    StopAllTimeLines& _stopAll;
    TimelineFailed& _failed;
    TimelineStart& _start;
};

// Plays the cutscenes of a place, when they are asked for or when something happens. Each request ends, or fails.
class TimelineDirectorSystem final : public engine::Implements<>, TimelineDirectorSystemNeeds {
public:
    explicit TimelineDirectorSystem(TimelineDirectorSystemNeeds needs);
    bool CanStart(const std::string& uid) const;  // not while a place is still coming

private:
    void Connect(const std::string& location, engine::SceneObject& root);
    void OnStatistics(const std::string& key);
    ITimelineDirector* Find(const std::string& uid) const;
    void Play(ITimelineDirector& director);

    struct Connected {
        Timeline Row;
        ITimelineDirector* Director;
    };
    std::vector<Connected> _connected;
};

}  // namespace chains
