#pragma once
#include "engine/container/Container.h"

#include <cstdint>

namespace framework {
struct IDataService;
struct ITimestamp;
}  // namespace framework

namespace player {

// Remembers when the game was first started on this device.
class GameTimeManager final : public engine::Implements<engine::IInitializable> {
public:
    static constexpr const char* START_GAME_TIME_KEY = "start.game.time.key";

    GameTimeManager(framework::IDataService& dataService, framework::ITimestamp& timestamp)
        : _dataService(dataService), _timestamp(timestamp) {}
    void Initialize() override { Load(); }
    void Load();
    int GetDays() const;  // whole ones since then
    static int TicksToDays(std::int64_t from, std::int64_t to) { return TicksToDays(to - from); }
    static int TicksToDays(std::int64_t ticks);

private:
    framework::IDataService& _dataService;
    framework::ITimestamp& _timestamp;
};

}  // namespace player
