#include "game/chains/timelines/TimelineDirectorSystem.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/timelines/SceneTimelineData.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/chains/timelines/TimelineSkipWindowManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"

#include <algorithm>

namespace chains {

TimelineDirectorSystem::TimelineDirectorSystem(TimelineDirectorSystemNeeds needs)
    : TimelineDirectorSystemNeeds(std::move(needs)) {
    _locationCreated.Listen(this, &TimelineDirectorSystem::Connect);
    _locationUnload.Listen(this, [this] {
        for (ITimelineDirector* each : _timelineDirectors) each->BreakOff();
        _connected.clear();
    });
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
    _play.Listen(this, [this](const std::string& uid) {
        ITimelineDirector* director = Find(uid);
        director ? Play(*director) : _failed.Fire(uid);
    });
    _stopAll.Listen(this, [this] {
        for (ITimelineDirector* each : _timelineDirectors)
            if (each->IsPlaying()) each->Stop();
    });
}

bool TimelineDirectorSystem::CanStart(const std::string&) const { return !world::MapLocationManager::IsLoading; }

ITimelineDirector* TimelineDirectorSystem::Find(const std::string& uid) const {
    for (ITimelineDirector* each : _timelineDirectors)
        if (each->Uid() == uid) return each;
    return nullptr;
}

void TimelineDirectorSystem::Connect(const std::string& location, engine::SceneObject& root) {
    _connected.clear();
    const auto* container = root.GetBelow<PlayableDirectorContainerComponent>();
    if (!container) return;
    const auto& rows = _data.GetTimelineCollection(location).Timelines;
    for (const auto& playable : container->Directors()) {
        const auto row = std::ranges::find(rows, playable->Uid(), &Timeline::Uid);
        ITimelineDirector* director = Find(playable->Uid());
        if (row == rows.end() || !director) {
            engine::LogError("[TimelineDirectorSystem] " + location + " has nobody to play " + playable->Uid());
            continue;
        }
        director->Init(*playable, *row);
        _connected.push_back({*row, director});
    }
}

void TimelineDirectorSystem::OnStatistics(const std::string& key) {
    const auto each = [&](std::string Timeline::*event, auto call) {
        for (const Connected& one : std::vector(_connected))
            if (one.Row.*event == key) call(*one.Director);
    };
    if (key.empty()) return;
    each(&Timeline::PlayEvent, [this](ITimelineDirector& director) { Play(director); });
    each(&Timeline::ResumeEvent, [](ITimelineDirector& director) { director.Resume(); });
    each(&Timeline::PauseEvent, [](ITimelineDirector& director) { director.Pause(); });
    each(&Timeline::StopEvent, [](ITimelineDirector& director) { director.Stop(); });
}

void TimelineDirectorSystem::Play(ITimelineDirector& director) {
    if (director.IsPlaying()) return;  // its end answers both
    const std::string uid = director.Uid();
    if (!director.IsPlayAllowed()) return _failed.Fire(uid);
    director.Play();
    _start.Fire(uid);
    _windows.Window<TimelineSkipWindowManager, TimelineSkipValue>().Fire(
        {.Uid = uid, .OnSkip = {this, [&director] { director.Stop(); }}});
}

}  // namespace chains

SERVICE(chains::TimelineDirectorSystem)
