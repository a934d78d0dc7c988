#pragma once
#include "engine/core/Random.h"
#include "game/framework/tables/Table.h"

namespace loot {

// Both ends of an interval may be drawn.
struct IntervalInt {
    int Min = 0, Max = 0;
    FIELDS(Min, Max)
    int GetRandom(engine::Random& random) const { return random.IntUpTo(Min, Max); }
};
struct IntervalFloat {
    float Min = 0, Max = 0;
    FIELDS(Min, Max)
    float GetRandom(engine::Random& random) const { return random.Float(Min, Max); }
};

// Airdrops come in two ways: now and then an event of a few ships, or one ship after the other.
struct AirdropVariantSettings {
    float AirdropIntervalInSeconds = 900;  // between two events, or two ships
    float BaseSpawnChance = 0.5f;          // of each track, at each try
    IntervalInt AirshipsPerEvent{1, 2};
    int MaxActiveAirships = 1;  // under way at once, where they come one after the other
    IntervalInt DropsPerAirship{1, 2};
    FIELDS(AirdropIntervalInSeconds, BaseSpawnChance, AirshipsPerEvent, MaxActiveAirships, DropsPerAirship)
};

class AirdropSettings final : public engine::Trackable {
public:
    float DropMaxRadius = 14;  // metres beyond the raft's edge
    AirdropVariantSettings SettingsForActive, SettingsForPassive;
    int RadiusTracks = 6;  // directions from which they come; each track has two
    int HeightTracks = 2;
    float AirshipSpeed = 7;                  // metres a second, while it drops
    engine::Vector3 AirshipSize{9, 13, 22};  // x across its way
    float BaseBoxSpeed = 1.5f;
    float BoxSize = 3;  // metres between two boxes at least
    FIELDS(DropMaxRadius, SettingsForActive, SettingsForPassive, RadiusTracks, HeightTracks, AirshipSpeed, AirshipSize,
           BaseBoxSpeed, BoxSize)
};

}  // namespace loot
