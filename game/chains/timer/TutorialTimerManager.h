#pragma once
// Measures how long a new player takes from the crash of the raft to his first take-off and his first landing, without the
// time that the game was away. Told once to the analytics; it changes nothing.

#include "game/app/save/SavedRecord.h"

#include <cstdint>
#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
class ApplicationProxy;
struct StatisticsHappened;
}  // namespace app
namespace framework {
struct ITickService;
}

namespace chains {

struct TutorialTimerSettings : engine::Trackable {
    std::string CrashRaftEvent, TakeoffEvent, LandingEvent;  // keys of the statistics
    FIELDS(CrashRaftEvent, TakeoffEvent, LandingEvent)
};

// From the crash to the take-off, and from there to the landing. Ticks; -1 for what hasn't come yet.
struct TutorialSegment {
    std::int64_t StartTick = -1, PauseTick = -1, Adjustment = 0, EndTick = -1;
    int SessionN = 1;
    FIELDS(StartTick, PauseTick, Adjustment, EndTick, SessionN)
    bool operator==(const TutorialSegment&) const = default;
};
struct TutorialTimerData {
    TutorialSegment Segment1, Segment2;
    FIELDS(Segment1, Segment2)
    bool operator==(const TutorialTimerData&) const = default;
};

struct TutorialTimerManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<TutorialTimerData, "tutorial.time"> _data;
    TutorialTimerSettings& _settings;
    framework::ITickService& _ticks;
    ads::AnalyticsRaft& _analytics;
    app::ApplicationProxy& _application;
    app::StatisticsHappened& _statisticsHappened;
};

class TutorialTimerManager final : public engine::Implements<engine::IInitializable>, TutorialTimerManagerNeeds {
public:
    explicit TutorialTimerManager(TutorialTimerManagerNeeds needs) : TutorialTimerManagerNeeds(std::move(needs)) {}
    void Initialize() override;

private:
    void HandleStatistics(const std::string& key, int quantity);
    void Pause();
    void Unpause();
    TutorialSegment* Running() const;  // none before it begins, and once it is over
    void Report() const;
};

}  // namespace chains
