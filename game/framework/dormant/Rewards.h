#pragma once
// A reward that comes round: the stopwatch knows when the next one is due. What there is to win, and how it is handed
// out, the game says by IRewardMagic and IRewardUtilizator.

#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <cstdint>
#include <memory>
#include <vector>

namespace engine {
class Clock;
}

namespace framework {

struct IDataService;
struct ITimestamp;
struct OnTimeFetched;

ENUM(RewardType, Coins, CoinsMedium, CoinsLarge, CoinsLarge1, CoinsLarge2, CoinsLarge3, CoinsLarge4, CoinsLarge5,
     CoinsLarge6)

struct IReward {
    virtual ~IReward() = default;
};
struct Reward : IReward {
    RewardType Kind = RewardType::Coins;
    float Amount = 0;
};
struct RandomReward : Reward {
    int Chance = 0;
};

struct IRewardMagic {
    virtual ~IRewardMagic() = default;
    virtual std::vector<std::shared_ptr<IReward>> Trick() = 0;
};
struct IRewardUtilizator {
    virtual ~IRewardUtilizator() = default;
    virtual void Utilize(IReward& reward) = 0;
};

// All in seconds.
class RewardStopwatch final : public engine::Implements<engine::IInitializable, engine::IDisposable> {
public:
    struct Settings {
        float DelayToRefreshTimestampIfFail = 5;
        std::int64_t FirstRewardDelay = 14400, RewardDelay = 86400;
        FIELDS(DelayToRefreshTimestampIfFail, FirstRewardDelay, RewardDelay)
    };
    RewardStopwatch(IDataService& dataService, ITimestamp& timestamp, OnTimeFetched& onTimeFetched, Settings& settings,
                    engine::Clock& clock);
    void Initialize() override;
    void Dispose() override;

    std::int64_t Delay();  // -1 when it can't be told
    bool IsDone() { return Delay() == 0; }
    void Reset(std::int64_t delay);  // -1: the usual one
    std::int64_t RewardTimestamp();

private:
    void OnFetched(bool valid, std::int64_t ticks);
    std::int64_t Now() const;  // by the timestamp
    std::int64_t LocalTime() const;

    IDataService& _dataService;
    ITimestamp& _timestamp;
    OnTimeFetched& _onTimeFetched;
    Settings& _settings;
    engine::Clock& _clock;
};

class RewardController final : public engine::Implements<> {
public:
    RewardController(RewardStopwatch& stopwatch, IRewardUtilizator& utilizator, IRewardMagic& magic)
        : _stopwatch(stopwatch), _utilizator(utilizator), _magic(magic) {}
    std::int64_t Delay() { return _stopwatch.Delay(); }
    bool IsDone() { return _stopwatch.IsDone(); }
    std::vector<std::shared_ptr<IReward>> GetRewards() { return _magic.Trick(); }
    void Utilize(IReward& reward) { _utilizator.Utilize(reward), _stopwatch.Reset(-1); }

private:
    RewardStopwatch& _stopwatch;
    IRewardUtilizator& _utilizator;
    IRewardMagic& _magic;
};

}  // namespace framework
