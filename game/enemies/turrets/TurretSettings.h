#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Life.h"

#include <string>

namespace enemies {

struct GatlingParams {
    float BurstDuration = 0;                                  // seconds
    float DPS = 0;                                            // damage in a second of a burst
    std::string StartBurstSound, BurstSound, StopBurstSound;  // clips
    FIELDS(BurstDuration, DPS, StartBurstSound, BurstSound, StopBurstSound)
};

// What all turrets share.
struct TurretSettings final : engine::Trackable {
    int DOTFrequency = 0;  // hits in a second of a burst
    GatlingParams Gatling;
    FIELDS(DOTFrequency, Gatling)
};

}  // namespace enemies
