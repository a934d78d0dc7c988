#pragma once
// Keeps a cell or a box shut for a while after it has paid out, also while the game is closed.

#include "game/app/save/SavedRecord.h"
#include "game/framework/tables/Table.h"

#include <cstdint>
#include <string>
#include <vector>

namespace framework {
class BaseTimeProvider;
}

namespace shop {

struct StopTimerSaveValue {
    std::string Uid;
    std::int64_t Time = 0;  // when it ends, but in the settings how long it lasts: ticks of 100 ns
    FIELDS(Uid, Time)
    bool FromText(std::string_view json) { return engine::FromJson(json, *this); }  // as older versions kept it
    bool operator==(const StopTimerSaveValue&) const = default;
};
struct StopTimersSaveValue {
    std::vector<StopTimerSaveValue> List;
    FIELDS(List)
    bool operator==(const StopTimersSaveValue&) const = default;
};

class StopTimersSettings final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_standardTimerHours, _nonStandardTimerTicks)
    std::int64_t GetTime(const std::string& uid) const;

private:
    int _standardTimerHours = 0;
    std::vector<StopTimerSaveValue> _nonStandardTimerTicks;
};

struct IStopTimers {
    virtual ~IStopTimers() = default;
    virtual void Start(const std::string& uid) = 0;                   // begins anew
    virtual std::int64_t GetCurrentTime(const std::string& uid) = 0;  // ticks left
    bool IsStart(const std::string& uid) { return GetCurrentTime(uid) > 0; }
};

struct StopTimersManagerNeeds {
    using FromContainer = void;
    app::SavedRecord<StopTimersSaveValue, "stop.timers.values"> _list;
    StopTimersSettings& _settings;
    framework::BaseTimeProvider& _time;
};

class StopTimersManager final : public engine::Implements<IStopTimers>, StopTimersManagerNeeds {
public:
    explicit StopTimersManager(StopTimersManagerNeeds needs) : StopTimersManagerNeeds(std::move(needs)) {}
    void Start(const std::string& uid) override;
    std::int64_t GetCurrentTime(const std::string& uid) override;
};

}  // namespace shop
