#pragma once
#include <cstdint>

namespace quests {

// A few small quests a day: offered together, and new ones some hours after the last of them is paid.
struct IModernDailyQuests {
    virtual ~IModernDailyQuests() = default;
    virtual void Init(int playerLevel) = 0;             // offers new ones when it is time
    virtual std::int64_t GetRemainingTime() const = 0;  // until then; 0 or less when it is over
    virtual bool IsInit() const = 0;                    // the player is old enough for them
};

}  // namespace quests
