#pragma once
#include "game/framework/tables/Table.h"
#include "game/player/record/StartIngridients.h"

#include <string>
#include <vector>

namespace enemies {

struct TimerValue {
    float Time = 0;     // seconds
    std::string Event;  // told when it ends; may be empty
    FIELDS(Time, Event)
};
struct ExtendedTimerValue {
    float Time = 0;
    std::vector<std::string> AdditionalEvents;  // told before `Event`
    std::string Event;
    FIELDS(Time, AdditionalEvents, Event)
};

struct SharkStageValue {
    TimerValue FirstSharkLaunchDelay;
    TimerValue FortificationGrantDelay;  // nothing but its event happens then
    ExtendedTimerValue MaxStageTimer;
    TimerValue SharkLaunchBlockTimer;    // so long before the end no more sharks come
    std::string EndStatisticsValidator;  // a rule that ends it early
    int StartOrder = 0;
    FIELDS(FirstSharkLaunchDelay, FortificationGrantDelay, MaxStageTimer, SharkLaunchBlockTimer, EndStatisticsValidator,
           StartOrder)
    TimerValue GetStopLaunchSharkTimer() const {
        return {MaxStageTimer.Time - SharkLaunchBlockTimer.Time, SharkLaunchBlockTimer.Event};
    }
};

struct RocketLaunchStageValue {
    float RocketLaunchDelay = 0, PlayerLookTimeOnRocket = 0, FadeOutTime = 0;  // seconds
    int StartOrder = 0;
    int WeaponDurabilityOnEnd = 0;  // no weapon has more afterwards
    FIELDS(RocketLaunchDelay, PlayerLookTimeOnRocket, FadeOutTime, StartOrder, WeaponDurabilityOnEnd)
};

// The fight between two airships.
class AirshipEncounterData final : public engine::Trackable {
public:
    FIELDS(_startItems, _sharkStage, _rocketStageValue)
    const player::StartItems& StartItems() const { return _startItems; }
    const SharkStageValue& SharkStage() const { return _sharkStage; }
    const RocketLaunchStageValue& RocketStageValue() const { return _rocketStageValue; }

private:
    player::StartItems _startItems;
    SharkStageValue _sharkStage;
    RocketLaunchStageValue _rocketStageValue;
};

}  // namespace enemies
