#pragma once
// Expeditions that the menu's map offers, and what they may give.

#include "engine/core/Curve.h"
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace worldmap {

struct EventSetting {
    std::string Uid;                  // and the domain of its texts
    std::vector<std::string> Reward;  // items, of which three are drawn
    int MinTime = 0, MaxTime = 0;     // minutes, from the first to below the second
    int Hunger = 0, Thirst = 0;
    FIELDS(Uid, Reward, MinTime, MaxTime, Hunger, Thirst)
};

class LocationEventsSetting final : public engine::Trackable {
public:
    FIELDS(_events, _itemRandomSpawn)
    const EventSetting* Get(const std::string& uid) const;
    int GetRandomItemAmount();  // another one each time, the same ones in each run

private:
    std::vector<EventSetting> _events;
    engine::Curve _itemRandomSpawn;  // by a draw from 0 to 1
    int _seedValue = 0;
};

}  // namespace worldmap
