#pragma once
#include "engine/core/Signal.h"
#include "engine/scene/Component.h"

#include <string>

namespace gunfight {

ENUM(GunFightEventType, EndLevel, Enemy, Stop, SlowSpeed, NormalSpeed)

// On a volume that the player walks into. One volume may carry several; they are told in their order.
class GunFightTrigger final : public engine::Component {
public:
    FIELDS(Type, Uid, TimerStartAfterStopInSeconds, StopViewPoint, StopCountKilledEnemies)
    GunFightEventType Type{};
    std::string Uid;  // of an Enemy: whom it shows, starts and stops
    // Of a Stop: how long at most, where he looks, and after how many kills he goes on earlier.
    float TimerStartAfterStopInSeconds = 0;
    engine::Ref<engine::Transform> StopViewPoint;
    int StopCountKilledEnemies = 0;
};

struct GunFightEventSignal : engine::Signal<GunFightTrigger&> {};

}  // namespace gunfight
