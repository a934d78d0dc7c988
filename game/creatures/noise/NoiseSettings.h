#pragma once
#include "game/actions/body/NoiseHappened.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace creatures {

struct NoiseUpValue {
    actions::NoiseType Type{};
    float Up = 0;
    FIELDS(Type, Up)
};

struct NoiseSettings final : engine::Trackable {
    float SpeedLineUpdate = 0;  // a second: how fast the ring follows
    std::vector<NoiseUpValue> NoiseUp;
    float MaxNoise = 100;
    float TimeCalmTillNoiseDown = 5;  // seconds
    float DecreaseNoisePerSecond = 5;
    std::vector<std::string> LocationsWithoutNoise;
    float MaxAnxiety = 100;
    float AnxietyIncreasePerSecond = 5, AnxietyDecreasePerSecond = 5;
    FIELDS(SpeedLineUpdate, NoiseUp, MaxNoise, TimeCalmTillNoiseDown, DecreaseNoisePerSecond, LocationsWithoutNoise,
           MaxAnxiety, AnxietyIncreasePerSecond, AnxietyDecreasePerSecond)
};

}  // namespace creatures
