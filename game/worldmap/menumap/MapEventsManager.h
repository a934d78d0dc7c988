#pragma once
#include "game/app/save/SavedRecord.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace framework {
class BaseTimeProvider;
}

namespace worldmap {

class LocationEventsSetting;
struct EventSetting;

struct EventData {
    std::string Uid;
    bool IsStart = false;
    std::int64_t EndTime = 0;  // seconds of the clock that all waiting goes by
    std::vector<std::string> Rewards;
    int DublonPrice = 0;
    bool operator==(const EventData&) const = default;
    void Describe(engine::Fields& fields) {
        engine::DescribeFields(fields, "U, S, T, R, D", Uid, IsStart, EndTime, Rewards, DublonPrice);
    }
};
struct EventsStarted {
    std::vector<EventData> List;
    bool operator==(const EventsStarted&) const = default;
    void Describe(engine::Fields& fields) { engine::DescribeFields(fields, "_jsons", List); }
};

struct MapEventsManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<EventsStarted, "Map.Events"> _events;
    framework::IDataService& _dataService;
    LocationEventsSetting& _eventsSetting;
    framework::BaseTimeProvider& _timeProvider;
    engine::Random& _random;
};

// Expeditions on the menu's map: one is drawn when somebody asks for it first, paid for, and done after a while. Nobody
// asks yet.
class MapEventsManager final : public engine::Implements<>, MapEventsManagerNeeds {
public:
    static constexpr const char* SEED_KEY = "Map.Events.Seed";

    explicit MapEventsManager(MapEventsManagerNeeds needs);
    void Clear();  // what is drawn next differs from what was drawn before

    const EventData* GetEvent(const std::string& uid);   // none without three different things to give
    bool IsEventStarted() const;                         // any
    int GetRemainingTime(const std::string& uid) const;  // seconds, never below 0
    int GetRandomAmount();

    void StartEvent(const std::string& uid);
    void QuickFinishEvent(const std::string& uid);  // its time is over now
    void FinishEvent(const std::string& uid);       // it is taken, and gone

private:
    EventData* Find(const std::string& uid) const;
    const EventData* GenerateEvent(const EventSetting& row);
    void Save();
    int _seedValue = 0;
};

}  // namespace worldmap
