#pragma once
#include "game/framework/tables/Table.h"

namespace world {

// How long a day lasts. The world's clock runs by its own seconds.
class WorldTime final : public framework::DownloadableScriptableObject {
public:
    float StartHour = 7;  // of a new world
    int SecondsInDay = 480;
    float DayTimeSpeed = 50, NightTimeSpeed = 250;  // of its seconds in one of the player's
    FIELDS(StartHour, SecondsInDay, DayTimeSpeed, NightTimeSpeed)

    float TimeSpeed = 1;  // now
};

}  // namespace world
