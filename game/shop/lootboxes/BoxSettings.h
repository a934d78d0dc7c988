#pragma once
// What it costs to draw from boxes with prizes.

#include "game/framework/tables/Table.h"
#include "game/menus/start/TierValueHelper.h"

#include <string>
#include <vector>

namespace shop {

// One cost for each draw: -1 is free, 0 takes a video, all else is dublons.
struct BoxSetting {
    struct TierCost {
        menus::TierType Tier = menus::TierType::Tier1;
        std::vector<int> Costs;
        menus::TierType Type() const { return Tier; }
        FIELDS(Tier, Costs)
    };
    std::string Uid;
    std::vector<int> DefaultCosts;
    std::vector<TierCost> TierCosts;  // instead, in some countries
    FIELDS(Uid, DefaultCosts, TierCosts)
};

class BoxSettings final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_settings, PauseTime)
    int PauseTime = 60;                                   // seconds between two draws
    const BoxSetting* Get(const std::string& uid) const;  // null for a box without settings

private:
    std::vector<BoxSetting> _settings;
};

}  // namespace shop
